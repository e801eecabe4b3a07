/** "dismiss": closed by the system rather than by the user, as far as the phone can tell them apart. */
export type AuthPageAnswer = { type: 'success'; url: string } | { type: 'cancel' | 'dismiss' };

export interface InAppBrowser {
  /** Completes when the user closes it. */
  openInAppWebBrowser(url: string): Promise<void>;
  /** The address to which a hosted sign-in page must send the user back, so that the app at `appUrl` gets the answer. */
  authReturnAddress(appUrl: string): string;
  /** Shows a hosted sign-in page; the answer begins with `appUrl`. Call it directly in the press, or browsers block it. */
  openAuthPage(url: string, appUrl: string): Promise<AuthPageAnswer>;
  /** Closes a sign-in page that is still open (iOS). */
  closeAuthPage(): void;
}
