// Sign-in at an organisation's own provider, on the hosted pages in the in-app browser.
import { waitms } from '@/core/api/waitms';
import {
  OAUTH_RESPONSE_TYPE,
  OAUTH_SCOPE,
  REDIRECT_ACCEPT_INVITE_URL,
  REDIRECT_SIGN_IN_URL,
  REDIRECT_SIGN_OUT_URL,
} from '@/core/config/constants';
import { RedirectionMode } from '@/core/config/enums';
import {
  eventInAppBrowserCancelled,
  eventWebBrowserNoMatchingActivity,
  nativeEventEmitter,
} from '@/core/config/events';
import { settings } from '@/core/config/settings';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { openLink } from '@/core/phone/links';
import { openAuthPage, pageRedirect } from './authBrowser';
import { toBase64Url } from './base64Url';
import { sha256 } from './hash';
import { giveUpSignIn, isSignInOpen, rememberStartedSignIn } from './hostedExchange';
import { closeHostedSession, hostedPagesOrigin } from './hostedSession';
import { randomBytes } from './random';
import { lastUser } from './storedSession';

export interface OAuthConfig {
  clientId: string;
  domain: string;
  scope: readonly string[];
  redirectSignIn: string;
  redirectSignOut: string;
  responseType: string;
  urlOpener: (url: string, redirectUrl: string) => Promise<void>;
}

/** How long a redirect may take after Android has reported its page as closed. */
const lateRedirectMs = 1000;

const reportCancelled = async (url: string, redirectUrl: string, isSure: boolean): Promise<void> => {
  // The state tells which sign-in this page belonged to. If its redirect has come meanwhile, or a
  // newer sign-in has replaced it, the check below fails and nothing is reported.
  const state = new URL(url).searchParams.get('state') ?? '';
  if (!isSure) await waitms(lateRedirectMs);
  if (!isSignInOpen(state)) return;
  // Done before the event, so that listeners already find the sign-in closed and a later redirect
  // for it is ignored.
  giveUpSignIn();
  nativeEventEmitter.emit(eventInAppBrowserCancelled, { redirectUrl });
};

/**
 * Failures in here are reported and not thrown on, as the caller doesn't wait for the result. A
 * page whose outcome is neither 'returned' nor 'cancelled' needs nothing more.
 */
export const urlOpener = async (url: string, redirectUrl: string): Promise<void> => {
  try {
    const outcome = await openAuthPage(url, redirectUrl);
    if (outcome.kind === 'returned') {
      console.info('The sign-in page has returned and was closed');
      // The redirect takes the same way as a link opened from outside the app.
      await openLink(outcome.url);
    }
    if (outcome.kind === 'cancelled') await reportCancelled(url, redirectUrl, outcome.isSure);
  } catch (error) {
    VTBugsnag.notify('Error in web browser auth session:', error);
    if ((error as { code?: string }).code === 'ERR_NO_MATCHING_ACTIVITY') {
      nativeEventEmitter.emit(eventWebBrowserNoMatchingActivity, { redirectUrl });
    }
  }
};

export const getOAuthConfig = (mode: RedirectionMode): OAuthConfig => ({
  clientId: settings.AUTH_USER_POOL_WEB_CLIENT,
  domain: settings.OAUTH_DOMAIN,
  scope: OAUTH_SCOPE,
  redirectSignIn: mode === RedirectionMode.SIGN_IN ? REDIRECT_SIGN_IN_URL : REDIRECT_ACCEPT_INVITE_URL,
  redirectSignOut: REDIRECT_SIGN_OUT_URL,
  responseType: OAUTH_RESPONSE_TYPE,
  urlOpener,
});

/** Returns at once: the outcome comes back to the app as a link or as an event. */
export const openHostedSignIn = (provider: string, config: OAuthConfig): void => {
  // 24 bytes give 32 characters and 48 give 64, both without padding. PKCE asks for a verifier of
  // 43 to 128 characters.
  const state = toBase64Url(randomBytes(24));
  const verifier = toBase64Url(randomBytes(48));
  const redirectUri = pageRedirect(config.redirectSignIn);
  // Has to be stored before the page opens, because the redirect is checked against it. There is
  // one place for it, so a new sign-in replaces one that is still open.
  rememberStartedSignIn({ state, verifier, redirectUri });
  // Only the hash of the verifier goes into the address. The verifier itself is sent later with
  // the code, which proves that both come from the same app.
  const query = new URLSearchParams({
    identity_provider: provider,
    redirect_uri: redirectUri,
    response_type: config.responseType,
    client_id: config.clientId,
    scope: config.scope.join(' '),
    state,
    code_challenge: toBase64Url(sha256(verifier)),
    code_challenge_method: 'S256',
  });
  const openPage = () =>
    config.urlOpener(`${hostedPagesOrigin()}/oauth2/authorize?${query.toString()}`, config.redirectSignIn);
  // The page opens even if the old session couldn't be closed. The session of the user who is
  // signed in now is left alone.
  void closeHostedSession(lastUser()).then(openPage, openPage);
};
