export interface BackKey {
  /** The newest handler is asked first; one that returns true keeps the press for itself. */
  listenToBackKey(handler: () => boolean): () => void;
  /** Leaves the app, where a phone allows that. */
  closeApp(): void;
}
