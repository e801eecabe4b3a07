import { keyFcmToken } from '@/core/config/storageKeys';
import { removeToast, type toast } from '@/core/feedback/toasts';
import { keyValue } from '@/core/phone/keyValue';
import type { StoreAction } from '@/core/reducer';
import { quieten } from '@/test/quietConsole';
import { addFCMTokenAction, deleteFCMTokenAction } from './actions';
import { PushTokenRegistration } from './registration';

let token = 'phone-1';
let attributes: Record<string, string> = { email: 'a@acme.test' };
let announceToken: (() => void) | undefined;

jest.mock('@/core/phone/push', () => ({
  pushMessaging: {
    readToken: async () => token,
    listenToTokenChange: (handler: () => void) => {
      announceToken = handler;
      return () => (announceToken = undefined);
    },
  },
}));
jest.mock('@/core/identity/AuthService', () => ({
  AuthService: class {
    getCurrentUserInfo = async () => ({ attributes });
  },
}));

quieten('info', 'warn', 'error');

let sent: StoreAction[];
const start = async (slug = 'acme') => {
  const registration = new PushTokenRegistration(slug, action => sent.push(action));
  await registration.start();
  return registration;
};
const stored = () => keyValue.getItem(keyFcmToken);

beforeEach(async () => {
  sent = [];
  token = 'phone-1';
  attributes = { email: 'a@acme.test' };
  await keyValue.setItem(keyFcmToken, 'former');
});

it('posts the token for each organisation and stores it once it is registered', async () => {
  const registration = await start();
  expect(sent).toEqual([addFCMTokenAction({ token: 'phone-1', slug: 'acme' })]);
  expect(await stored()).toBe('former');
  await registration.succeeded();
  expect(await stored()).toBe('phone-1');
  registration.stop();
  await start('beta');
  expect(sent[1]).toEqual(addFCMTokenAction({ token: 'phone-1', slug: 'beta' }));
});

it('gives up after three failures in a row, with one toast', async () => {
  const registration = await start();
  await registration.failed();
  await registration.succeeded();
  for (let time = 0; time < 4; time++) await registration.failed();
  expect(sent.map(({ type }) => type.split('/')[1])).toEqual(['FCMTOKEN', 'FCMTOKEN', 'FCMTOKEN', 'FCMTOKEN', 'TOAST']);
  expect(await stored()).toBe('');
});

it('tells of lasting failures once, and takes that back when the cloud knows the phone after all', async () => {
  const registration = await start();
  for (let time = 0; time < 3; time++) await registration.failed();
  const told = sent.at(-1);
  sent = [];
  await registration.tryAgain();
  for (let time = 0; time < 3; time++) await registration.failed();
  expect(sent.every(({ type }) => type === addFCMTokenAction.type)).toBe(true);
  await registration.tryAgain();
  await registration.succeeded();
  expect(sent.at(-1)).toEqual(removeToast((told as ReturnType<typeof toast>).notification.key));
});

it('tries again when the phone is back, unless it is registered or about to be', async () => {
  const registration = await start();
  await registration.tryAgain();
  expect(sent).toHaveLength(1);
  for (let time = 0; time < 3; time++) await registration.failed();
  sent = [];
  await registration.tryAgain();
  await registration.succeeded();
  await registration.tryAgain();
  expect(sent.filter(({ type }) => type === addFCMTokenAction.type)).toHaveLength(1);
});

it.each([
  ['a phone without a token', () => (token = ''), ''],
  ['a user without attributes', () => (attributes = {}), 'former'],
])('posts nothing for %s', async (_, prepare, left) => {
  prepare();
  await start();
  expect(sent).toEqual([]);
  expect(await stored()).toBe(left);
});

it.each([
  [
    'replaces a registered token',
    'former',
    [deleteFCMTokenAction({ token: 'former', slug: 'acme' }), addFCMTokenAction({ token: 'phone-2', slug: 'acme' })],
  ],
  ['leaves a phone alone that has none registered', '', []],
])('%s when the push service announces another', async (_, former, expected) => {
  await start();
  sent = [];
  await keyValue.setItem(keyFcmToken, former);
  token = 'phone-2';
  announceToken?.();
  await new Promise(resolve => setImmediate(resolve));
  expect(sent).toEqual(expected);
});

it('registers a replaced token when the phone is back, if the stored one could not be read', async () => {
  const registration = await start();
  sent = [];
  token = 'phone-2';
  const read = jest.spyOn(keyValue, 'getItem').mockRejectedValueOnce(new Error('Storage is full'));
  announceToken?.();
  await new Promise(resolve => setImmediate(resolve));
  read.mockRestore();
  await registration.tryAgain();
  expect(sent).toEqual([addFCMTokenAction({ token: 'phone-2', slug: 'acme' })]);
});
