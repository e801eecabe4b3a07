// The signed-in user's tokens under the names that other parts of the app also read.
import { configuration } from './configuration';
import { clockDriftOf, sessionOf, usernameOf } from './tokens';
import type { IdentitySession } from './types';
import { VTAWSStorage } from './VTAWSStorage';

const userFields = ['idToken', 'accessToken', 'refreshToken', 'clockDrift'] as const;

const prefix = (): string => `CognitoIdentityServiceProvider.${configuration().userPoolWebClientId}`;
const lastUserKey = (): string => `${prefix()}.LastAuthUser`;
const keyOf = (username: string, field: (typeof userFields)[number]): string => `${prefix()}.${username}.${field}`;

export const lastUser = (): string | undefined => VTAWSStorage.getItem(lastUserKey());

interface StoredSession {
  session: IdentitySession;
  clockDrift: number;
}

export const readStoredSession = (): StoredSession | undefined => {
  const username = lastUser();
  if (!username) return undefined;
  const [IdToken, AccessToken, RefreshToken, clockDrift] = userFields.map(field =>
    VTAWSStorage.getItem(keyOf(username, field)),
  );
  if (!IdToken || !AccessToken) return undefined;
  return { session: sessionOf({ IdToken, AccessToken, RefreshToken }), clockDrift: Number(clockDrift ?? 0) };
};

let endedStays = 0;

/** Answers later whether this is still the user's stay: what was begun for one must not go on for the next. */
export const noteUser = (): (() => boolean) => {
  const stay = endedStays;
  return () => stay === endedStays;
};

export const forgetStoredSession = (): void => {
  const username = lastUser();
  if (username) endedStays += 1;
  if (username) userFields.forEach(field => VTAWSStorage.removeItem(keyOf(username, field)));
  VTAWSStorage.removeItem(lastUserKey());
};

/** Only one user's tokens are ever kept. */
export const storeSession = (session: IdentitySession): void => {
  const username = usernameOf(session);
  if (lastUser() !== username) forgetStoredSession();
  VTAWSStorage.setItem(keyOf(username, 'idToken'), session.idToken.jwtToken);
  VTAWSStorage.setItem(keyOf(username, 'accessToken'), session.accessToken.jwtToken);
  VTAWSStorage.setItem(keyOf(username, 'refreshToken'), session.refreshToken.token);
  VTAWSStorage.setItem(keyOf(username, 'clockDrift'), String(clockDriftOf(session)));
  VTAWSStorage.setItem(lastUserKey(), username);
};
