export interface InAppBrowser {
  /** Completes when the user closes it. */
  openInAppWebBrowser(url: string): Promise<void>;
}
