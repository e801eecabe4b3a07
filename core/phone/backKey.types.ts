/** What a listener belongs to: a screen, what covers it (a sheet, a drawer, a menu), or a layer over the whole app. */
export type BackKeyFloor = 'screen' | 'cover' | 'layer';

export interface BackKey {
  /**
   * The newest handler is asked first; one that returns true keeps the press for itself.
   * While something lies on a higher floor, only the newest one there is asked.
   */
  listenToBackKey(handler: () => boolean, floor?: BackKeyFloor): () => void;
  /** Leaves the app, where a phone allows that. */
  closeApp(): void;
}
