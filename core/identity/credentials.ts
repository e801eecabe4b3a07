// The signed-in user's keys to the cloud's own services: broker, log bucket, IoT management.
import { settings } from '@/core/config/settings';
import { callAwsJson } from './awsJson';
import { configuration } from './configuration';
import { getCurrentSession } from './session';
import type { SigningCredentials } from './signature';

export interface IdentityCredentials extends Required<SigningCredentials> {
  identityId: string;
}

interface PoolCredentials {
  AccessKeyId: string;
  SecretKey: string;
  SessionToken: string;
  /** Seconds. */
  Expiration: number;
}

/** Asked for anew this long before they run out. */
const marginMs = 5 * 60_000;

interface Answer {
  credentials: IdentityCredentials;
  validUntilMs: number;
}

/**
 * Holds the promise, so calls for the same user share a request that is still running. There is
 * room for one user: another one's keys replace these.
 */
let kept: { userId: string | undefined; answer: Promise<Answer> } | undefined;

const callIdentityPool = <T>(operation: string, body: object): Promise<T> =>
  callAwsJson<T>(settings.IDENTITY_POOL_ENDPOINT, `AWSCognitoIdentityService.${operation}`, body);

const fetchCredentials = async (idToken: string): Promise<Answer> => {
  const { region, userPoolId, identityPoolId } = configuration();
  // The key names the user pool that issued the token, and both calls below carry it as proof of
  // who is asking.
  const Logins = { [`cognito-idp.${region}.amazonaws.com/${userPoolId}`]: idToken };
  const { IdentityId } = await callIdentityPool<{ IdentityId: string }>('GetId', {
    IdentityPoolId: identityPoolId,
    Logins,
  });
  const { Credentials } = await callIdentityPool<{ Credentials: PoolCredentials }>('GetCredentialsForIdentity', {
    IdentityId,
    Logins,
  });
  // The expiry comes in seconds and is kept in milliseconds, less the margin: 1,700,000,000
  // becomes 1,699,999,700,000.
  return {
    credentials: {
      identityId: IdentityId,
      accessKeyId: Credentials.AccessKeyId,
      secretKey: Credentials.SecretKey,
      sessionToken: Credentials.SessionToken,
    },
    validUntilMs: Credentials.Expiration * 1000 - marginMs,
  };
};

export const forgetCredentials = (): void => {
  kept = undefined;
};

export const getCredentials = async (): Promise<IdentityCredentials> => {
  // The session is asked for at every call, even when keys are kept, since its user decides
  // whether they may be used.
  const { idToken } = await getCurrentSession();
  const userId = idToken.payload.sub;
  // A request that failed counts as none, so its error isn't handed to later callers and the keys
  // are asked for again.
  const earlier = kept?.userId === userId ? await kept?.answer.catch(() => undefined) : undefined;
  if (earlier && earlier.validUntilMs > Date.now()) return earlier.credentials;
  const answer = fetchCredentials(idToken.jwtToken);
  // Stored before it is awaited, so that callers arriving meanwhile find it.
  kept = { userId, answer };
  return (await answer).credentials;
};
