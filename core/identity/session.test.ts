// Password sign-in and sessions, against a fresh local cloud.
import { authSessionKeyPrefix } from '@/core/config/storageKeys';
import { keyValue } from '@/core/phone/keyValue';
import type { Cloud } from '@/local-cloud/core/server';
import { forgetRequests, loggedRequests } from '@/local-cloud/core/requestLog';
import { startCloudForApp } from '@/test/cloud';
import type { AuthService as Service } from './AuthService';
import type { IdentityUser } from './types';

let cloud: Cloud;
let auth: Service;

beforeAll(async () => {
  cloud = await startCloudForApp();
  const { AuthService } = await import('./AuthService');
  auth = new AuthService();
  // The tests below look for stored keys under the web client of the settings, not under this pool
  // name.
  auth.configure({ userPoolId: 'other_pool', authenticationFlowType: 'USER_SRP_AUTH' });
});
afterAll(() => cloud.close());
// Each test starts without a session, even after one that failed halfway.
afterEach(() => auth.signOutCurrentUser());

const password = 'Sample-pass-1';
const askForOrganisations = async () => (await import('@/core/api/verbs')).httpGet('orgs');
/**
 * Waits for pending writes first, so an empty list means that nothing is stored or about to be.
 */
const storedKeys = async () => {
  await (await import('./VTAWSStorage')).VTAWSStorage.written();
  return (await keyValue.getAllKeys()).filter(key => key.startsWith(authSessionKeyPrefix));
};
/**
 * Counts renewals in the cloud's own log, by the flow name that `renew` sends. Tests that count
 * them clear the log beforehand.
 */
const renewals = () => loggedRequests().filter(({ body }) => JSON.stringify(body ?? '').includes('REFRESH_TOKEN_AUTH'));

/** Makes the stored tokens look as old as this. */
const age = async (seconds: number): Promise<void> => {
  const { VTAWSStorage } = await import('./VTAWSStorage');
  const { lastUser } = await import('./storedSession');
  const { settings } = await import('@/core/config/settings');
  const pool = `CognitoIdentityServiceProvider.${settings.AUTH_USER_POOL_WEB_CLIENT}`;
  // Only the stored drift changes: `age(7200)` writes "-7200". The tokens stay as they were
  // issued, so the cloud still knows the refresh token.
  VTAWSStorage.setItem(`${pool}.${lastUser()}.clockDrift`, String(-seconds));
};

test('keeps the session under the names that other parts read, and forgets all of it', async () => {
  const { username, signInUserSession } = await auth.signIn({ email: 'admin@acme.test', password });
  expect(signInUserSession?.idToken.payload.email).toBe('admin@acme.test');
  const { settings } = await import('@/core/config/settings');
  // Without this check the empty list at the end would also pass if nothing had ever been stored.
  expect(await storedKeys()).not.toEqual([]);
  const start = `${authSessionKeyPrefix}CognitoIdentityServiceProvider.${settings.AUTH_USER_POOL_WEB_CLIENT}`;
  expect(await keyValue.getItem(`${start}.LastAuthUser`)).toBe(username);
  // Holds only while the sealing in use here leaves values as they are; sealing.test.ts covers the
  // encrypted form.
  expect(await keyValue.getItem(`${start}.${username}.idToken`)).toBe(signInUserSession?.idToken.jwtToken);

  await auth.signOutCurrentUser();
  expect(await storedKeys()).toEqual([]);
  await expect(auth.getCurrentSession()).rejects.toThrow('No current user');
});

test('in the midst of a log-out the phone has forgotten the session, but its requests have their token', async () => {
  await auth.signIn({ email: 'admin@acme.test', password });
  await auth.forgetOnPhone();
  // One key may remain, the record of ended sessions; a token left behind would make the list
  // longer.
  const left = [expect.stringContaining('endedSessions')];
  expect(await storedKeys()).toEqual(left);
  expect((await auth.getCurrentSession()).idToken.payload.email).toBe('admin@acme.test');
  // 1e7 seconds are about 115 days, far beyond the life of the tokens. Neither writing the drift
  // nor asking for the session may put another key on the phone.
  await age(1e7);
  await auth.getCurrentSession();
  expect(await storedKeys()).toEqual(left);
  await auth.signOutCurrentUser();
  await auth.signIn({ email: 'user@acme.test', password });
  // The next sign-in must be stored again, so forgetting can't be a lasting state of the storage.
  expect(await storedKeys()).not.toEqual([]);
});

test('another user leaves nothing of the one before', async () => {
  await auth.signIn({ email: 'admin@acme.test', password });
  const first = await storedKeys();
  await auth.signIn({ email: 'user@acme.test', password });
  // Keys contain the username, so any left from the first user would add to the count.
  expect(await storedKeys()).toHaveLength(first.length);
  expect((await auth.getCurrentUserInfo()).attributes).toMatchObject({ email: 'user@acme.test', given_name: 'Uma' });
});

test('refuses a second attempt while one runs, and only then', async () => {
  // Not awaited, so that the second call meets an attempt still running.
  const first = auth.signIn({ email: 'admin@acme.test', password });
  await expect(auth.signIn({ email: 'admin@acme.test', password })).rejects.toThrow('Pending sign-in attempt');
  await first;
  // A refused attempt has to end the pending state too; the sign-in after it would otherwise be
  // turned away.
  await expect(auth.signIn({ email: 'admin@acme.test', password: 'wrong' })).rejects.toMatchObject({
    code: 'NotAuthorizedException',
  });
  await auth.signIn({ email: 'admin@acme.test', password });
});

test('a challenged user can wait as a plain record', async () => {
  const user = await auth.signIn({ email: 'new@acme.test', password });
  expect(user).toMatchObject({
    challengeName: 'NEW_PASSWORD_REQUIRED',
    challenge: { userAttributes: { email: 'new@acme.test' } },
  });
  // The round trip through JSON strips methods and prototypes, so `updatePassword` has to manage
  // with plain data.
  const copy = JSON.parse(JSON.stringify(user)) as IdentityUser;
  const signedIn = await auth.updatePassword({ user: copy, newPassword: 'Chosen-pass-2' });
  expect(signedIn.signInUserSession?.accessToken.jwtToken).toBeTruthy();
});

test('starts the set-up of an authenticator', async () => {
  const user = await auth.signIn({ email: 'authenticator@acme.test', password });
  expect(user.challengeName).toBe('MFA_SETUP');
  expect((await auth.setupMFA(user)).SecretCode).toBeTruthy();
});

describe('tokens that have run out', () => {
  beforeEach(async () => {
    await auth.signIn({ email: 'admin@acme.test', password });
    await age(7200);
    // The sign-in above is wiped from the log, so that the counts below begin at zero.
    forgetRequests();
  });

  test('are renewed once for any number of callers', async () => {
    // All three start before any has finished, and each finds the tokens run out.
    const sessions = await Promise.all([auth.getCurrentSession(), auth.getCurrentSession(), auth.commonHeader()]);
    // `toBe` asks for the same object: both callers got the result of one shared promise.
    expect(sessions[1]).toBe(sessions[0]);
    expect(renewals()).toHaveLength(1);
    await auth.getCurrentSession();
    expect(renewals()).toHaveLength(1);
  });

  /** A renewal that has left the phone, and goes on when told. */
  const startRenewal = async () => {
    // Kept before the spy is set, so the held request can still reach the local cloud.
    const send = globalThis.fetch;
    let goOn = () => {};
    // Resolves as soon as the renewal calls `fetch`. The session promise is wrapped in an object
    // because a bare promise would be awaited too, and the test would hang on the very request it
    // holds back.
    const renewal = await new Promise<{ session: ReturnType<typeof auth.getCurrentSession> }>(resolve => {
      // Holds the first request only; later ones, such as another user's sign-in, go straight
      // through.
      jest.spyOn(globalThis, 'fetch').mockImplementationOnce(async (...request) => {
        await new Promise<void>(release => {
          goOn = release;
          resolve({ session });
        });
        return send(...request);
      });
      // `getCurrentSession` awaits other work before it calls `fetch`, so this constant is set by
      // the time the mock reads it.
      const session = auth.getCurrentSession();
    });
    // `goOn` is read after the await; earlier it would still be the empty function.
    return { ...renewal, goOn };
  };

  test('are not brought back by a renewal that a sign-out overtakes', async () => {
    const { forgetStoredSession } = await import('./storedSession');
    const { session, goOn } = await startRenewal();
    // The pool doesn't know of the sign-out yet and will renew the session.
    forgetStoredSession();
    goOn();
    // The pool's answer is good, but `isStillStored` finds no session, so `renew` throws instead
    // of storing the new tokens.
    await expect(session).rejects.toThrow('No current user');
    expect(await storedKeys()).toEqual([]);
  });

  test('do not take the session of the next user with them', async () => {
    const { revokeSession } = await import('@/local-cloud/identity/sessions');
    const { readStoredSession } = await import('./storedSession');
    // Makes the pool refuse the held renewal once it goes on.
    revokeSession(readStoredSession()!.session.refreshToken.token);
    const { session, goOn } = await startRenewal();
    await auth.signIn({ email: 'user@acme.test', password });
    goOn();
    // The refusal reaches the old caller, but the stored refresh token is now the next user's, so
    // `renew` forgets nothing.
    await expect(session).rejects.toMatchObject({ code: 'NotAuthorizedException' });
    expect((await auth.getCurrentSession()).idToken.payload.email).toBe('user@acme.test');
  });

  test.each([
    ['without network', () => Promise.reject(new TypeError('Network request failed'))],
    ['while the pool is down', async () => new Response('{}', { status: 503 })],
  ])('log nobody out %s: his requests wait for the cloud like all others', async (_, answer) => {
    const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
    // The failed renewal must surface as a network error without a response. If the request went
    // out without a token instead, a refusal could be taken for a log-out.
    await expect(askForOrganisations()).rejects.toMatchObject({ message: 'Network Error', response: undefined });
    // With the network back, the same stored session is renewed and serves again.
    fetched.mockRestore();
    expect((await auth.getCurrentSession()).idToken.payload.email).toBe('admin@acme.test');
  });

  test('are forgotten when the pool refuses to renew them', async () => {
    const { revokeSession } = await import('@/local-cloud/identity/sessions');
    const { readStoredSession } = await import('./storedSession');
    revokeSession(readStoredSession()!.session.refreshToken.token);
    // Here the refused session is still the stored one, so `renew` clears it before passing the
    // error on.
    await expect(auth.getCurrentSession()).rejects.toMatchObject({ code: 'NotAuthorizedException' });
    expect(await storedKeys()).toEqual([]);
  });
});

test('tokens that only look current, since the clock was put right after the sign-in, are renewed once a service refuses them', async () => {
  await auth.signIn({ email: 'admin@acme.test', password });
  // The token that services will refuse from here on, although the phone takes it for current.
  const refused = (await auth.commonHeader()).Authorization;
  const send = globalThis.fetch;
  const isRefused = (init?: RequestInit) => new Headers(init?.headers).get('Authorization') === refused;
  // Only requests that bear the refused token get a 401; the renewal doesn't carry that header and
  // reaches the cloud.
  const fetched = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (address, init) =>
      isRefused(init) ? new Response('{}', { status: 401 }) : send(address, init),
    );
  forgetRequests();
  await Promise.all([askForOrganisations(), askForOrganisations()]);
  // Both requests were refused, and either shared the running renewal or found its result already
  // stored.
  expect(renewals()).toHaveLength(1);
  // Whoever lacks a right is refused with any token: no further renewal helps him.
  fetched.mockImplementation(async () => new Response('{}', { status: 401 }));
  // The refused token is now the one remembered in `renewedAfterRefusal`, so `sessionInsteadOf`
  // gives nothing and the 401 reaches the caller.
  await expect(askForOrganisations()).rejects.toMatchObject({ response: { status: 401 } });
  fetched.mockRestore();
  expect(renewals()).toHaveLength(1);
});

test.each([
  ['got no answer', 'Network Error', () => Promise.reject(new TypeError('Network request failed'))],
  ['was refused with a token that had run out', 'code 401', async () => new Response('{}', { status: 401 })],
])('a change that %s never goes out in the name of the next user', async (_, failure, answer) => {
  const { httpPatch } = await import('@/core/api/verbs');
  await auth.signIn({ email: 'user@acme.test', password });
  const send = globalThis.fetch;
  const bearers: (string | null)[] = [];
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, init) => {
    // Sign-out and sign-in also use `fetch` and must work while the change is held.
    if (init?.method !== 'PATCH') return send(address, init);
    bearers.push(new Headers(init.headers).get('Authorization'));
    // The users change before the answer arrives, so any repetition would find the admin's
    // session.
    await auth.signOutCurrentUser();
    await auth.signIn({ email: 'admin@acme.test', password });
    return answer();
  });
  await expect(httpPatch('orgs/acme/devices/7', {}, { count: 3 })).rejects.toThrow(failure);
  fetched.mockRestore();
  // One entry means that the change was sent once and not repeated with the new bearer.
  expect(bearers).toHaveLength(1);
});

test("what the log-in screen asks while the log-out still ends goes out in nobody's name", async () => {
  await auth.signIn({ email: 'user@acme.test', password });
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{}'));
  // Left running: the session is forgotten before the request has fetched its token.
  const asked = askForOrganisations();
  (await import('./storedSession')).forgetStoredSession();
  await expect(asked).resolves.toEqual({});
  // The last request is the one that was asked for, and it goes out without the header rather than
  // failing.
  expect(new Headers(fetched.mock.calls.at(-1)?.[1]?.headers).has('Authorization')).toBe(false);
  fetched.mockRestore();
});

test('an app that starts with such tokens stays signed in', async () => {
  const { signInUserSession } = await auth.signIn({ email: 'admin@acme.test', password });
  // The access token this time, which requests to the user pool carry in their body.
  const refused = signInUserSession!.accessToken.jwtToken;
  const send = globalThis.fetch;
  // A refusal in the user pool's form: status 400, with the code in `__type`.
  const refusal = () => new Response(JSON.stringify({ __type: 'NotAuthorizedException' }), { status: 400 });
  const fetched = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (address, init) =>
      JSON.stringify(init?.body ?? '').includes(refused) ? refusal() : send(address, init),
    );
  // Succeeds only if the user's data is asked for again with a renewed access token, since each
  // request containing the old one is refused.
  expect((await auth.getCurrentUserInfo()).attributes.email).toBe('admin@acme.test');
  fetched.mockRestore();
});

test('a reset link for an unknown address fails without rejecting', async () => {
  // The failure comes back as a value with `type` 'ERROR', so callers must look at `type`; a catch
  // alone would miss it.
  expect(await auth.forgotPassword('stranger@acme.test')).toEqual({ type: 'ERROR', message: expect.any(String) });
  expect(await auth.forgotPassword('user@acme.test')).toMatchObject({ type: 'SUCCESS' });
});
