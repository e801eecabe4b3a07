// The redirect that ends a hosted sign-in carries a one-time code, which is changed into tokens here.
import { withTimeLimit } from '@/core/api/timeLimit';
import { REDIRECT_ACCEPT_INVITE_URL } from '@/core/config/constants';
import { describeError } from '@/core/logging/describeError';
import { isEmailEqual } from '@/core/utils/emails';
import { pageRedirect } from './authBrowser';
import { configuration } from './configuration';
import { noteEndedSession } from './endedSessions';
import { hostedPagesOrigin, noteHostedUser } from './hostedSession';
import { IdentityError } from './identityError';
import { beginStay } from './stay';
import { readStoredSession } from './storedSession';
import { sessionOf, usernameOf } from './tokens';
import type { IdentitySession } from './types';
import { VTAWSStorage } from './VTAWSStorage';

/** Kept in storage, since the phone may end the app while the user is at the provider. */
interface StartedSignIn {
  state: string;
  verifier: string;
  redirectUri: string;
}

const startedKey = 'hostedSignIn.started';

export const rememberStartedSignIn = (started: StartedSignIn): void =>
  void VTAWSStorage.setItem(startedKey, JSON.stringify(started));

const startedSignIn = (): StartedSignIn | undefined => {
  const text = VTAWSStorage.getItem(startedKey);
  return text ? (JSON.parse(text) as StartedSignIn) : undefined;
};

/** A sign-in stays open until its redirect has come or the user has given up. */
export const isSignInOpen = (state: string): boolean => startedSignIn()?.state === state;
export const giveUpSignIn = (): void => void VTAWSStorage.removeItem(startedKey);

interface TokenAnswer {
  id_token: string;
  access_token: string;
  refresh_token: string;
}

/**
 * Somebody who is in may answer his own invitation with another account at the provider. He stays who he is: the app
 * would else work as one person and name the other.
 */
const takeSession = async (session: IdentitySession, redirectUri: string): Promise<void> => {
  const present = readStoredSession()?.session.idToken.payload.email;
  const isInvitation = redirectUri === pageRedirect(REDIRECT_ACCEPT_INVITE_URL);
  if (isInvitation && present && !isEmailEqual(present, session.idToken.payload.email)) {
    noteEndedSession(session.refreshToken.token);
    throw new IdentityError('OtherUser', 'The provider has signed in somebody else');
  }
  await beginStay(session);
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
  const session = sessionOf({
    IdToken: tokens.id_token,
    AccessToken: tokens.access_token,
    RefreshToken: tokens.refresh_token,
  });
  noteHostedUser(usernameOf(session));
  await takeSession(session, redirectUri);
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
