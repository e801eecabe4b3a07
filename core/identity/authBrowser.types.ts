export type AuthPageOutcome =
  /** The redirect, which still has to be handed to the app as a link. */
  | { kind: 'returned'; url: string }
  /** The system has handed the redirect to the app itself. */
  | { kind: 'delivered' }
  /** Unsure where a finished sign-in can look like a closed page: its redirect may still be on its way. */
  | { kind: 'cancelled'; isSure: boolean }
  | { kind: 'other' };

export interface AuthBrowser {
  /** The address that the hosted pages must return to for this redirect of the app. */
  pageRedirect(redirectUrl: string): string;
  openAuthPage(url: string, redirectUrl: string): Promise<AuthPageOutcome>;
  /** Ends the hosted pages' own session; false when the user has closed the page before. */
  openSignOutPage(url: string, redirectUrl: string): Promise<boolean>;
}
