// What one account leaves on a phone, and what the next one finds there. Against a fresh local cloud.
import {
  keyFcmToken,
  keyIsOrgPresent,
  keyLastAccount,
  keyLastSetVAValueType,
  keyPushTokenOwner,
} from '@/core/config/storageKeys';
import type { Cloud } from '@/local-cloud/core/server';
import { renewSession, revokeSession } from '@/local-cloud/identity/sessions';
import { startCloudForApp } from '@/test/cloud';
import { quieten } from '@/test/quietConsole';
import type { AuthService as Service } from './AuthService';

// Runs the real sign-in against a local cloud, with storage, push, notices and browser pages
// replaced by mocks. Each test begins with the admin signed in and some of his data on the phone,
// ends that stay in some way, and then looks at what is left for whoever signs in next. A restart
// of the app is played by loading its modules anew, while the stored map lives on as the phone's
// storage would.
quieten('debug', 'warn');

/**
 * Jest lifts the mocks above the imports and lets their factories refer to outer variables only if
 * the names begin with "mock".
 */
const mockStored = new Map<string, string>();
jest.mock('@/core/phone/textStorage', () => ({
  textStorage: {
    getItem: (key: string) => mockStored.get(key) ?? null,
    setItem: (key: string, value: string) => void mockStored.set(key, value),
    removeItem: (key: string) => void mockStored.delete(key),
    keys: () => [...mockStored.keys()],
  },
}));
const mockPhone = {
  deleteToken: jest.fn(async () => undefined),
  removeShown: jest.fn(async () => undefined),
  closeHostedPages: jest.fn(async () => true),
};
// The arrow function looks mockPhone up at the call, so the module can be loaded before that
// constant is set.
jest.mock('@/core/phone/push', () => ({ pushMessaging: { deleteToken: () => mockPhone.deleteToken() } }));
jest.mock('@/core/phone/notifications', () => ({ notifications: { removeShown: () => mockPhone.removeShown() } }));
jest.mock('./authBrowser', () => ({
  pageRedirect: (url: string) => url,
  openSignOutPage: () => mockPhone.closeHostedPages(),
}));

let cloud: Cloud;
let auth: Service;

/** The app as it starts anew. */
const start = async () => {
  // Drops what the modules hold in memory, such as the signed-in user; only what is in mockStored
  // survives. Whatever a test imports after this belongs to the new run, which is why the imports
  // are made inside the functions.
  jest.resetModules();
  const { AuthService } = await import('./AuthService');
  auth = new AuthService();
  auth.configure({});
  await auth.resumeStay();
};
const signIn = async (email: string) => {
  const { signInUserSession } = await auth.signIn({ email, password: 'Sample-pass-1' });
  return signInUserSession!.refreshToken.token;
};
const claim = async (account: string) => (await import('@/core/channels/pushToken/tokenOwner')).claimPushToken(account);

beforeAll(async () => void (cloud = await startCloudForApp()));
afterAll(() => cloud.close());

let ada: string;
beforeEach(async () => {
  mockStored.clear();
  await start();
  ada = await signIn('admin@acme.test');
  const { lastUser } = await import('./storedSession');
  // Makes the admin the owner of the push token, so that a later claim by another account has
  // something to take away.
  await claim(lastUser()!);
  mockStored.set(keyIsOrgPresent, 'true');
  mockStored.set(keyFcmToken, 'phone-1');
  mockStored.set(keyLastSetVAValueType, 'RMS');
  // The sign-in above may itself have called the phone's mocks; the tests count only from here.
  jest.clearAllMocks();
});

const offline = () => jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));

const endings: [how: string, end: () => Promise<unknown>][] = [
  [
    'while the app was closed',
    async () => {
      revokeSession(ada);
      // A drift of -10000 puts the app's reckoning of the present 10000 seconds ahead, so that a
      // token with less time left counts as expired and must be renewed, which the revoked session
      // refuses.
      for (const key of mockStored.keys()) if (key.endsWith('.clockDrift')) mockStored.set(key, '-10000');
      await start();
      await expect(auth.getCurrentSession()).rejects.toMatchObject({ code: 'NotAuthorizedException' });
    },
  ],
  ['in the midst of a log-out that the app did not outlive', () => auth.forgetOnPhone().then(start)],
  [
    'without network',
    async () => {
      const network = offline();
      await auth.signOutCurrentUser();
      network.mockRestore();
    },
  ],
];

test.each(endings)('of a stay that ended %s the next account finds nothing', async (_, end) => {
  mockStored.set('@VTAWSStorage:hostedSignIn.used', 'true');
  // Starts once more so that the app reads the mark just written to the storage.
  await start();
  await end();
  await expect(auth.getCurrentSession()).rejects.toThrow('No current user');
  await signIn('user@acme.test');
  expect([keyFcmToken, keyLastSetVAValueType].filter(key => mockStored.has(key))).toEqual([]);
  expect(mockPhone.deleteToken).toHaveBeenCalledTimes(1);
  expect(mockPhone.removeShown).toHaveBeenCalledTimes(1);
  // The old session has to be revoked in the cloud even if the log-out had no network: the next
  // sign-in makes up for it.
  expect(() => renewSession(ada)).toThrow('revoked');
  expect(mockPhone.closeHostedPages).toHaveBeenCalledTimes(1);
  // Storage writes may still be under way; the keys are looked at only after they are done.
  await (await import('./VTAWSStorage')).VTAWSStorage.written();
  expect([...mockStored.keys()].filter(key => /ended|hosted/.test(key))).toEqual([]);
});

test.each(endings)('whose own stay ended %s finds all of his again', async (_, end) => {
  await end();
  await signIn('admin@acme.test');
  expect([keyFcmToken, keyLastSetVAValueType].map(key => mockStored.get(key))).toEqual(['phone-1', 'RMS']);
  expect([mockPhone.deleteToken, mockPhone.removeShown].flatMap(({ mock }) => mock.calls)).toEqual([]);
});

test('whoever ends the app right after he has asked for the log-out is not signed in at the next start', async () => {
  // A copy of the storage from before the log-out. Putting it back plays a phone that was stopped
  // before the removals were written, while the note of the ended session, being a new key, stays.
  const kept = new Map(mockStored);
  await auth.forgetOnPhone();
  // The phone had written down only that the session ends.
  for (const [key, value] of kept) mockStored.set(key, value);
  await start();
  await expect(auth.getCurrentSession()).rejects.toThrow('No current user');
});

test('a phone that does not part with its push token holds up nobody, but no other account registers it', async () => {
  const session = await auth.getCurrentSession();
  const { beginStay } = await import('./stay');
  let part = () => {};
  // This deletion stays open until part is called.
  mockPhone.deleteToken.mockImplementationOnce(() => new Promise(resolve => (part = () => resolve(undefined))));
  jest.useFakeTimers();
  const payload = { ...session.idToken.payload, 'cognito:username': 'eve' };
  let isIn = false;
  void beginStay({ ...session, idToken: { ...session.idToken, payload } }).then(() => (isIn = true));
  // As long as beginStay waits at most: the user gets in though the token is still there.
  await jest.advanceTimersByTimeAsync(5000);
  expect(isIn).toBe(true);
  let isOwn = false;
  const claimed = claim('eve').then(() => (isOwn = true));
  await jest.advanceTimersByTimeAsync(60_000);
  // A minute later the claim still waits, since it has no time limit of its own.
  expect(isOwn).toBe(false);
  part();
  await claimed;
  jest.useRealTimers();
  // Both claims, the one within beginStay and the one made here, shared a single deletion.
  expect(mockPhone.deleteToken).toHaveBeenCalledTimes(1);
});

test('a phone of an older version keeps whoever is in, with all of his', async () => {
  for (const key of [keyPushTokenOwner, keyLastAccount]) mockStored.delete(key);
  // With a user still signed in, the start itself notes him as the last account, so his return
  // later clears nothing.
  await start();
  expect((await auth.getCurrentSession()).idToken.payload.email).toBe('admin@acme.test');
  await auth.forgetOnPhone();
  await start();
  await signIn('admin@acme.test');
  expect(mockPhone.deleteToken).not.toHaveBeenCalled();
  expect(mockStored.get(keyLastSetVAValueType)).toBe('RMS');
});

test('of a phone of an older version nobody knows who was there last', async () => {
  await auth.forgetOnPhone();
  // Here the log-out comes first, so the start finds no user to note, and even the same account is
  // treated as a new one.
  for (const key of [keyPushTokenOwner, keyLastAccount]) mockStored.delete(key);
  await start();
  await signIn('admin@acme.test');
  expect(mockPhone.deleteToken).toHaveBeenCalledTimes(1);
  expect(mockStored.has(keyLastSetVAValueType)).toBe(false);
});
