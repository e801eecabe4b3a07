export interface BackKey {
  /**
   * The newest handler is asked first; one that returns true keeps the press for itself.
   * While a layer lies over all screens, only that one is asked.
   */
  listenToBackKey(handler: () => boolean, isLayer?: boolean): () => void;
  /** Leaves the app, where a phone allows that. */
  closeApp(): void;
}
