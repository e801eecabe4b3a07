// The current session: the stored tokens, renewed when they have run out.
import { eventSessionEnded, nativeEventEmitter } from '@/core/config/events';
import { callUserPoolAsClient } from './configuration';
import { hostedSignInEnded } from './hostedExchange';
import { IdentityError } from './identityError';
import { forgetStoredSession, readStoredSession, storeSession } from './storedSession';
import { isCurrent, sessionOf, type PoolTokens, usernameOf } from './tokens';
import type { IdentitySession } from './types';
import { VTAWSStorage } from './VTAWSStorage';

const noSession = (): IdentityError => new IdentityError('NotSignedIn', 'No current user');

const isStillStored = (session: IdentitySession): boolean =>
  readStoredSession()?.session.refreshToken.token === session.refreshToken.token;

const renew = async (session: IdentitySession): Promise<IdentitySession> => {
  const RefreshToken = session.refreshToken.token;
  try {
    const { AuthenticationResult } = await callUserPoolAsClient<{ AuthenticationResult: PoolTokens }>('InitiateAuth', {
      AuthFlow: 'REFRESH_TOKEN_AUTH',
      AuthParameters: { REFRESH_TOKEN: RefreshToken },
    });
    // Whoever has signed out meanwhile stays signed out.
    if (!isStillStored(session)) throw noSession();
    const renewed = sessionOf({ RefreshToken, ...AuthenticationResult });
    storeSession(renewed);
    return renewed;
  } catch (error) {
    const isOver = error instanceof IdentityError && error.code === 'NotAuthorizedException';
    if (isOver && isStillStored(session)) {
      forgetStoredSession();
      nativeEventEmitter.emit(eventSessionEnded);
    }
    throw error;
  }
};

let renewal: { token: string; session: Promise<IdentitySession> } | undefined;

/** Any number of requests may find the tokens run out together: one renewal serves them all. */
const renewOnce = (session: IdentitySession): Promise<IdentitySession> => {
  const { token } = session.refreshToken;
  if (renewal?.token !== token) {
    const running = { token, session: renew(session) };
    const forget = (): void => {
      if (renewal === running) renewal = undefined;
    };
    running.session.then(forget, forget);
    renewal = running;
  }
  return renewal.session;
};

/** Also one whose tokens have run out. */
export const getStoredSession = async () => {
  await hostedSignInEnded();
  // A phone whose storage can't be read only lacks the sessions of earlier runs.
  await VTAWSStorage.sync().catch(() => undefined);
  const stored = readStoredSession();
  if (!stored) throw noSession();
  return stored;
};

export const getCurrentSession = async (): Promise<IdentitySession> => {
  const { session, clockDrift } = await getStoredSession();
  return isCurrent(session, clockDrift) ? session : renewOnce(session);
};

interface Bearer {
  Authorization: string;
}

const bearerOf = ({ idToken }: IdentitySession): Bearer => ({ Authorization: `Bearer ${idToken.jwtToken}` });

export const bearerHeader = async (): Promise<Bearer> => bearerOf(await getCurrentSession());

const withoutSession = ['NotSignedIn', 'NotConfigured', 'NotAuthorizedException'];

/** Nothing without a session: the request then goes out without a token. It fails when a renewal found no answer. */
export const currentBearerHeader = (): Promise<Bearer | undefined> =>
  bearerHeader().catch((error: unknown) => {
    if (error instanceof IdentityError && !withoutSession.includes(error.code)) throw error;
    return undefined;
  });

let renewedAfterRefusal: string | undefined;

/**
 * Another session than the one that a service has refused. The phone's clock may have been put right since the sign-in:
 * then tokens that ran out long ago look current. A token that was renewed for this reason isn't to blame again.
 */
export const sessionInsteadOf = async (refusedToken: string): Promise<IdentitySession | undefined> => {
  const session = await getCurrentSession();
  // Somebody else has signed in meanwhile, and answers for nothing that was asked before.
  if (usernameOf(session) !== usernameOf(sessionOf({ IdToken: refusedToken, AccessToken: '' }))) return undefined;
  if (session.idToken.jwtToken !== refusedToken) return session;
  if (refusedToken === renewedAfterRefusal) return undefined;
  const renewed = await renewOnce(session);
  renewedAfterRefusal = renewed.idToken.jwtToken;
  return renewed;
};

export const bearerInsteadOf = async ({ Authorization: refused }: Bearer): Promise<Bearer | undefined> => {
  const other = await sessionInsteadOf(refused.replace(/^Bearer /, ''));
  return other && bearerOf(other);
};
