// The well-kept client of the same protocol signs in here, so that the stand-in can't drift from the real pool.
import {
  AuthenticationDetails,
  CognitoUser,
  CognitoUserPool,
  type CognitoUserSession,
} from 'amazon-cognito-identity-js';
import { localSettings } from '@/core/config/localSettings';
import { startCloudForApp } from '@/test/cloud';
import type { Cloud } from '../core/server';

let cloud: Cloud;
beforeAll(async () => {
  cloud = await startCloudForApp();
});
afterAll(() => cloud.close());

/**
 * The settings depend on the port of the running cloud, so this can only be called once beforeAll
 * is done, from within a test.
 */
const userOf = (email: string): CognitoUser => {
  const settings = localSettings(cloud.port);
  const pool = new CognitoUserPool({
    UserPoolId: settings.AUTH_USER_POOL_ID,
    ClientId: settings.AUTH_USER_POOL_WEB_CLIENT,
    endpoint: settings.USER_POOL_ENDPOINT,
  });
  return new CognitoUser({ Username: email, Pool: pool });
};

/**
 * Turns the client's callbacks into one promise with three outcomes: a session, an object with
 * attributes when a new password is wanted, or the name of the challenge when a code is wanted.
 * Callers cast or compare to tell them apart; a failure rejects.
 */
const signIn = (
  user: CognitoUser,
  password: string,
): Promise<CognitoUserSession | { attributes: Record<string, string> } | string> =>
  new Promise((resolve, reject) => {
    user.authenticateUser(new AuthenticationDetails({ Username: user.getUsername(), Password: password }), {
      onSuccess: resolve,
      onFailure: reject,
      // The attributes are wrapped in an object so that a test can tell this outcome from a
      // session.
      newPasswordRequired: attributes => resolve({ attributes }),
      totpRequired: resolve,
    });
  });

/**
 * Needs the same user object on which signIn met the challenge, because the client keeps the
 * session of the challenge in it.
 */
const completeNewPassword = (user: CognitoUser, password: string): Promise<CognitoUserSession> =>
  new Promise((resolve, reject) =>
    user.completeNewPasswordChallenge(password, {}, { onSuccess: resolve, onFailure: reject }),
  );

const refresh = (user: CognitoUser, session: CognitoUserSession): Promise<CognitoUserSession> =>
  new Promise((resolve, reject) =>
    user.refreshSession(session.getRefreshToken(), (error, renewed) => (error ? reject(error) : resolve(renewed))),
  );

test('signs in, renews the session and reads the user', async () => {
  const user = userOf('admin@acme.test');
  const session = (await signIn(user, 'Sample-pass-1')) as CognitoUserSession;
  expect(session.getIdToken().payload.email).toBe('admin@acme.test');

  const renewed = await refresh(user, session);
  expect(renewed.isValid()).toBe(true);
  // The client gives a list of Name and Value pairs; as one object they can be compared whatever
  // their order.
  const attributes = await new Promise((resolve, reject) =>
    user.getUserAttributes((error, result) =>
      error ? reject(error) : resolve(Object.fromEntries(result!.map(({ Name, Value }) => [Name, Value]))),
    ),
  );
  expect(attributes).toMatchObject({ email: 'admin@acme.test', given_name: 'Ada', family_name: 'Admin' });
});

// The first column only fills the test's title. The code is what the client made of `__type` in
// the pool's answer.
test.each([
  ['a wrong password', 'admin@acme.test', 'wrong', 'NotAuthorizedException'],
  ['an unknown address', 'stranger@acme.test', 'Sample-pass-1', 'UserNotFoundException'],
  ['an unconfirmed account', 'unconfirmed@acme.test', 'Sample-pass-1', 'UserNotConfirmedException'],
  ['an account whose password must be reset', 'reset@acme.test', 'Sample-pass-1', 'PasswordResetRequiredException'],
])('refuses %s', async (_, email, password, code) => {
  await expect(signIn(userOf(email), password)).rejects.toMatchObject({ code });
});

// The second sign-in uses a new user object and gets a session at once, which shows that the pool
// itself stored the password and ended the challenge.
test('asks once for a new password', async () => {
  const user = userOf('new@acme.test');
  expect(await signIn(user, 'Sample-pass-1')).toMatchObject({ attributes: { email: 'new@acme.test' } });
  expect((await completeNewPassword(user, 'Chosen-pass-2')).isValid()).toBe(true);
  expect(((await signIn(userOf('new@acme.test'), 'Chosen-pass-2')) as CognitoUserSession).isValid()).toBe(true);
});

test('asks for the code of an authenticator', async () => {
  expect(await signIn(userOf('mfa@acme.test'), 'Sample-pass-1')).toBe('SOFTWARE_TOKEN_MFA');
});
