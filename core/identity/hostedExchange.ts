// The redirect that ends a hosted sign-in carries a one-time code, which is changed into tokens here.
import { withTimeLimit } from '@/core/api/timeLimit';
import { REDIRECT_ACCEPT_INVITE_URL } from '@/core/config/constants';
import { settings } from '@/core/config/settings';
import { describeError } from '@/core/logging/describeError';
import { isEmailEqual } from '@/core/utils/emails';
import { pageRedirect } from './authBrowser';
import { configuration } from './configuration';
import { IdentityError } from './identityError';
import { readStoredSession, storeSession } from './storedSession';
import { sessionOf } from './tokens';
import type { IdentitySession } from './types';
import { VTAWSStorage } from './VTAWSStorage';

/** Kept in storage, since the phone may end the app while the user is at the provider. */
interface StartedSignIn {
  state: string;
  verifier: string;
  redirectUri: string;
}

const startedKey = 'hostedSignIn.started';
/** Tells the sign-out that the hosted pages hold a session of their own. */
const usedKey = 'hostedSignIn.used';

/** Real hosted pages are always https; only this machine's stand-in is not. */
export const hostedPagesOrigin = (): string => {
  const isThisMachine = /^(127\.0\.0\.1|localhost)(:|$)/.test(settings.OAUTH_DOMAIN);
  return `${isThisMachine ? 'http' : 'https'}://${settings.OAUTH_DOMAIN}`;
};

export const rememberStartedSignIn = (started: StartedSignIn): void =>
  void VTAWSStorage.setItem(startedKey, JSON.stringify(started));

const startedSignIn = (): StartedSignIn | undefined => {
  const text = VTAWSStorage.getItem(startedKey);
  return text ? (JSON.parse(text) as StartedSignIn) : undefined;
};

/** A sign-in stays open until its redirect has come or the user has given up. */
export const isSignInOpen = (state: string): boolean => startedSignIn()?.state === state;
export const giveUpSignIn = (): void => void VTAWSStorage.removeItem(startedKey);

export const takeHostedSession = (): boolean => {
  const isUsed = VTAWSStorage.getItem(usedKey) !== undefined;
  if (isUsed) VTAWSStorage.removeItem(usedKey);
  return isUsed;
};

interface TokenAnswer {
  id_token: string;
  access_token: string;
  refresh_token: string;
}

/**
 * Somebody who is in may answer his own invitation with another account at the provider. He stays who he is: the app
 * would else work as one person and name the other.
 */
const takeSession = (session: IdentitySession, redirectUri: string): void => {
  const present = readStoredSession()?.session.idToken.payload.email;
  const isInvitation = redirectUri === pageRedirect(REDIRECT_ACCEPT_INVITE_URL);
  if (isInvitation && present && !isEmailEqual(present, session.idToken.payload.email))
    throw new IdentityError('OtherUser', 'The provider has signed in somebody else');
  storeSession(session);
};

const exchange = async (code: string, started: StartedSignIn, signal: AbortSignal): Promise<void> => {
  const { verifier, redirectUri } = started;
  const response = await fetch(`${hostedPagesOrigin()}/oauth2/token`, {
    method: 'POST',
    signal,
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: new URLSearchParams({
      grant_type: 'authorization_code',
      client_id: configuration().userPoolWebClientId,
      code,
      redirect_uri: redirectUri,
      code_verifier: verifier,
    }).toString(),
  });
  if (!response.ok)
    throw new IdentityError('CodeRefused', `The sign-in code was refused with status ${response.status}`);
  const tokens = (await response.json()) as TokenAnswer;
  VTAWSStorage.setItem(usedKey, 'true');
  takeSession(
    sessionOf({ IdToken: tokens.id_token, AccessToken: tokens.access_token, RefreshToken: tokens.refresh_token }),
    redirectUri,
  );
};

let answer = '';

const finish = async (url: string): Promise<void> => {
  await VTAWSStorage.sync().catch(() => undefined);
  const query = new URL(url).searchParams;
  const started = startedSignIn();
  const state = query.get('state');
  if (started && (state === null || state === started.state)) answer = url;
  // Any app can open our links: one that answers no sign-in of ours signs nobody in.
  if (!started || state !== started.state) return;
  giveUpSignIn();
  const code = query.get('code');
  // The session is asked for only after this, so it must come to an end.
  if (code) await withTimeLimit(signal => exchange(code, started, signal));
};

let running: Promise<void> = Promise.resolve();

export const takeRedirect = (url: string): void => {
  running = running
    .then(() => finish(url))
    .catch((error: unknown) => console.warn('Hosted sign-in could not be finished:', describeError(error)));
};

/** Resolves once no code is being changed into tokens any more; never rejects. */
export const hostedSignInEnded = (): Promise<void> => running;

/**
 * Whether this link answered a sign-in that the app had started. Texts in any other link may come from strangers and
 * must not be shown.
 */
export const answersOwnSignIn = async (url: string): Promise<boolean> => {
  await running;
  return answer === url;
};
