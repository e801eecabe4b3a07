// Captures belong to an account: whoever tests them signs somebody in first.
import { configureIdentity } from '@/core/identity/configuration';
import { storeSession } from '@/core/identity/storedSession';
import { sessionOf } from '@/core/identity/tokens';

export const signInAs = (username: string, claims: { email?: string; exp?: number } = {}): void => {
  configureIdentity(undefined);
  const token = `x.${btoa(JSON.stringify({ 'cognito:username': username, exp: 4e9, ...claims }))}.x`;
  storeSession(sessionOf({ IdToken: token, AccessToken: token }));
};
