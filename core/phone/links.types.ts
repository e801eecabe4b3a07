export interface Links {
  /** The link that started the app. */
  readInitialLink(): Promise<string | null>;
  /** Links that come while the app runs. */
  listenToLinks(handler: (url: string) => void): () => void;
  canOpenLink(url: string): Promise<boolean>;
  /** Hands an address to the system, which may hand one of the app's own straight back. */
  openLink(url: string): Promise<void>;
}
