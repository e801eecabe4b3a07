/*
 * Runs the registration and removal watchers together against a fake cloud, push service and user
 * pool, and checks the actions, the requests and the stored token that come of it. A test prepares
 * the fakes, starts the workflow with a request for one organisation, then lets time pass or sends
 * more. Reading the actions or the requests also empties them, so an expectation sees only what
 * came since the last reading.
 */
import { all, fork } from 'typed-redux-saga';
import { keyFcmToken, keyIsOrgPresent, keyPushTokenOwner } from '@/core/config/storageKeys';
import { removeToast } from '@/core/feedback/toasts';
import { keyValue } from '@/core/phone/keyValue';
import { fakeCloud } from '@/test/fakeCloud';
import { quieten } from '@/test/quietConsole';
import { toastsIn } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { newsMissed } from '../missedNews';
import {
  addFCMTokenAction,
  addFCMTokenSuccess,
  deleteFCMTokenAction,
  deleteFCMTokenSuccess,
  resetAddFCMToken,
} from './actions';
import { watchAddFCMTokenRequest } from './registration';
import { watchDeleteFCMTokenRequest } from './removal';

/**
 * Jest lifts the jest.mock calls above these lines and lets their factories refer only to outer
 * variables whose names begin with "mock". The factories run while the imports load, so they touch
 * these two only inside functions that are called later.
 */
const mockPhone = { token: '', changes: new Set<() => void>(), deleteToken: jest.fn(async () => undefined) };
const mockUser = jest.fn<Promise<object>, []>();
jest.mock('@/core/phone/push', () => ({
  pushMessaging: {
    readToken: async () => mockPhone.token,
    deleteToken: () => mockPhone.deleteToken(),
    listenToTokenChange: (handler: () => void) => {
      mockPhone.changes.add(handler);
      return () => mockPhone.changes.delete(handler);
    },
  },
}));
jest.mock('@/core/identity/AuthService', () => {
  // The real class stays underneath, so that only the question for the user is answered by the
  // test.
  const { AuthService } =
    jest.requireActual<typeof import('@/core/identity/AuthService')>('@/core/identity/AuthService');
  return {
    AuthService: class extends AuthService {
      override getCurrentUserInfo = () => mockUser() as never;
    },
  };
});

quieten('debug', 'info', 'warn', 'error');

beforeEach(async () => {
  mockPhone.token = 'phone-1';
  // mockClear forgets the calls but keeps the implementation; mockReset below drops that as well,
  // so the user has to be given anew.
  mockPhone.deleteToken.mockClear();
  mockUser.mockReset().mockResolvedValue({ username: 'ada', attributes: { email: 'a@acme.test' } });
  // With neither an owner nor an organisation noted, the phone counts as nobody's, and claiming
  // its token changes nothing.
  await keyValue.multiRemove([keyFcmToken, keyIsOrgPresent, keyPushTokenOwner]);
  fakeCloud.answersAll({});
});

const start = (slug = 'acme') => {
  const flow = startWorkflow(function* watch() {
    // Both are needed: a replaced token makes the registration ask for a deletion, which only the
    // other watcher answers.
    yield* all([fork(watchAddFCMTokenRequest), fork(watchDeleteFCMTokenRequest)]);
  });
  flow.send(addFCMTokenAction({ slug }));
  return flow;
};
const sent = () => fakeCloud.requests().map(({ method, path }) => `${method} ${path}`);
const stored = () => keyValue.getItem(keyFcmToken);
const posted = (slug: string, token = 'phone-1') => `POST orgs/${slug}/notif_token?token=${token}`;
const registered = addFCMTokenSuccess({});

it('registers the phone for each organisation that is chosen', async () => {
  const flow = start();
  expect(await flow.actions()).toEqual([registered]);
  expect(await stored()).toBe('phone-1');
  flow.send(addFCMTokenAction({ slug: 'beta' }));
  expect(await flow.actions()).toEqual([registered]);
  expect(sent()).toEqual([posted('acme'), posted('beta')]);
  // The request for beta cancelled the task for acme, whose `finally` closed its channel and took
  // its listener away.
  expect(mockPhone.changes.size).toBe(1);
});

it.each([
  ['the user pool stumbles', () => mockUser.mockRejectedValueOnce(Object.assign(new Error(), { code: 'Internal' }))],
  ['the push service is away', () => mockPhone.deleteToken.mockRejectedValueOnce(new Error('SERVICE_NOT_AVAILABLE'))],
])('registers it a little later when at first %s', async (_, fail) => {
  // The user is ada, so a token owned by eve must be deleted before registering. Without this the
  // second case would never reach the failing deletion.
  await keyValue.setItem(keyPushTokenOwner, 'eve');
  fail();
  const flow = start();
  expect(await flow.actions()).toEqual([]);
  expect(sent()).toEqual([]);
  await flow.pass(5000);
  expect(await flow.actions()).toEqual([registered]);
  expect(sent()).toEqual([posted('acme')]);
});

it('says once that pushes stay away, and takes that back when the cloud knows the phone after all', async () => {
  fakeCloud.refuses(posted('acme') as `${string} ${string}`, 503);
  const flow = start();
  await flow.pass(10 * 60_000);
  const [told, ...more] = toastsIn(await flow.actions());
  // The first failure already stores an empty token; the toast waits until the failures reach
  // maxFCMTokenPostRetries, and `toldKey` keeps it from being repeated.
  expect([told?.title, more, await stored()]).toEqual(['Notification linking error', [], '']);
  fakeCloud.answersAll({});
  fakeCloud.answers(posted('acme') as `${string} ${string}`, {});
  await flow.pass(60_000);
  // The toast is taken back before the success is told, in the order of `registerUntilDone`.
  expect(await flow.actions()).toEqual([removeToast(told!.key), registered]);
});

it('asks a cloud that refuses for good only once each time that the phone is back', async () => {
  fakeCloud.refuses(posted('acme') as `${string} ${string}`, 403, 'No');
  const flow = start();
  await flow.pass(10 * 60_000);
  expect(toastsIn(await flow.actions())).toHaveLength(1);
  expect(sent()).toHaveLength(1);
  // After a refusal the workflow waits for this action and then tries once more. `toldKey` is
  // still set, so the second refusal brings a request but no toast.
  flow.send(newsMissed());
  expect(toastsIn(await flow.actions())).toEqual([]);
  expect(sent()).toHaveLength(1);
});

it.each([
  ['a phone without a token', () => (mockPhone.token = '')],
  ['a user without attributes', () => mockUser.mockResolvedValue({ username: 'ada', attributes: {} })],
])('registers nothing for %s', async (_, prepare) => {
  prepare();
  const flow = start();
  await flow.pass(60_000);
  // Both cases end `register` with an empty string and not with an error, so nothing is retried or
  // told, and the empty string is what gets stored.
  expect([await flow.actions(), sent(), await stored()]).toEqual([[], [], '']);
});

it('registers the next token in place of the last one, but for nobody who logs out', async () => {
  const flow = start();
  await flow.actions();
  const replace = (token: string) => {
    // The token must change before the listeners hear of it: `takeOtherToken` reads it on the
    // signal and goes on waiting if it is still the old one.
    mockPhone.token = token;
    mockPhone.changes.forEach(tell => tell());
  };
  replace('phone-2');
  const removal = deleteFCMTokenAction({ token: 'phone-1', slug: 'acme' });
  // The new token is registered before the old one is deleted: phone-2 is posted, then phone-1 is
  // removed with the same slug.
  expect(await flow.actions()).toEqual([registered, removal, deleteFCMTokenSuccess({})]);
  expect(sent()).toEqual([posted('acme'), posted('acme', 'phone-2'), 'DELETE orgs/acme/notif_token?token=phone-1']);
  // The reset closes the channel, so the change to phone-3 finds no listener.
  flow.send(resetAddFCMToken());
  replace('phone-3');
  expect([await flow.actions(), sent()]).toEqual([[], []]);
});

it.each([
  ['a new phone', 0, []],
  ['a phone on which nobody took note of it', 1, [keyIsOrgPresent]],
  ['a phone that another account has left', 1, [keyPushTokenOwner]],
])('%s changes its token %i times before it is registered', async (_, times, noted) => {
  // The value "true" suits both keys: as an owner it is simply not ada, and for the organisation
  // only its presence counts.
  for (const key of noted) await keyValue.setItem(key, 'true');
  const flow = start();
  await flow.actions();
  // By now ada is noted as the owner, so the second claim returns early and the count stays at 0
  // or 1.
  flow.send(addFCMTokenAction({ slug: 'beta' }));
  await flow.actions();
  expect(mockPhone.deleteToken).toHaveBeenCalledTimes(times);
});
