/*
 * Plays the log-out workflow from startLogout to its last action, with the phone's push service
 * replaced and the key-value storage in use. The actions come in two groups: those up to the
 * question to the cloud, and those of the clean-up. In between, the flow waits for an answer, for
 * the time limit or for its cancellation, and each of these must lead to the same clean-up.
 */
import { deleteFCMTokenFailure, deleteFCMTokenSuccess } from '@/core/channels/pushToken/actions';
import { keyFcmToken, keyIsOrgPresent, keyLastUserRoleNameState } from '@/core/config/storageKeys';
import { keyValue } from '@/core/phone/keyValue';
import { quieten } from '@/test/quietConsole';
import { startWorkflow } from '@/test/workflow';
import { startLogout } from './actions';
import { watchLogoutStart } from './saga';

let token = 'phone-1';
/**
 * What the storage held under the push token's key at the moment the phone's token was deleted. It
 * proves the order of the two steps, which the end state alone could not show.
 */
let storedAtDeletion: string | null | undefined;
jest.mock('@/core/phone/push', () => ({
  pushMessaging: {
    readToken: async () => token,
    deleteToken: async () => {
      storedAtDeletion = await keyValue.getItem(keyFcmToken);
    },
  },
}));

quieten('debug', 'info', 'warn', 'error');

const context = { setSlug: jest.fn(), setPermissions: jest.fn() };
/**
 * Exactly one call of each setter counts, so a clean-up that ran twice would fail as well. The
 * mocks are cleared before each test for this reason.
 */
const clearedContext = () => context.setSlug.mock.calls.length === 1 && context.setPermissions.mock.calls.length === 1;
const names = (actions: { type: string }[]) => actions.map(({ type }) => type);

const leaving = 'FEATURES/FCMTOKEN/ADD/RESET';
const removal = [leaving, 'FEATURES/FCMTOKEN/DELETE', 'FRAMEWORK/PROGRESS_BAR/SHOW_PROGRESS_BAR_FOR'];
/**
 * No toast follows the closing of the others, because start passes no farewell.
 */
const end = [
  'FRAMEWORK/PROGRESS_BAR/REMOVE_PROGRESS_BAR_FOR',
  'FEATURES/AUTH/LOGOUT_PROGRESS',
  'FRAMEWORK/TOAST/CLOSE_ALL',
];

beforeEach(async () => {
  token = 'phone-1';
  jest.clearAllMocks();
  await keyValue.setItem(keyFcmToken, 'phone-1');
  await keyValue.setItem(keyIsOrgPresent, 'true');
});

const start = (slug: string | undefined = 'acme') => {
  const flow = startWorkflow(watchLogoutStart);
  flow.send(startLogout({ slug, ...context }));
  return flow;
};

test.each([
  ['removed', deleteFCMTokenSuccess({})],
  ['refused', deleteFCMTokenFailure('No')],
])('ends once the cloud has %s the push token', async (_, answer) => {
  const flow = start();
  expect(names(await flow.actions())).toEqual(removal);
  // The organisation and the rights must stay while the cloud is still being asked.
  expect(clearedContext()).toBe(false);
  // A screen that is still mounted stores the role again meanwhile.
  await keyValue.setItem(keyLastUserRoleNameState, 'Installer');
  flow.send(answer);
  // Reading the actions also takes them off the list, so this second reading holds only what came
  // after the answer.
  expect(names(await flow.actions())).toEqual(end);
  expect(clearedContext()).toBe(true);
  expect(await keyValue.getItem(keyFcmToken)).toBeNull();
  // The role was stored after the first clearing of the preferences, so only the second one, in
  // finishLogout, can have removed it.
  expect(await keyValue.getItem(keyLastUserRoleNameState)).toBeNull();
  expect(await keyValue.getItem(keyIsOrgPresent)).toBe('true');
  // The stored token must be gone by now, or the phone's next token would be registered for the user who leaves.
  expect(storedAtDeletion).toBeNull();
});

test('a cloud that never answers holds nobody back', async () => {
  const flow = start();
  // As long as longestRemovalMs in the saga: the delay wins the race, and the log-out goes on as
  // after a refusal.
  await flow.pass(15_000);
  expect(names(await flow.actions())).toEqual([...removal, ...end]);
});

test.each([
  ['a phone without a push token', '', 'acme'],
  ['a user without an organisation', 'phone-1', ''],
])('%s asks nothing of the cloud', async (_, phoneToken, slug) => {
  token = phoneToken;
  expect(names(await start(slug).actions())).toEqual([leaving, ...end]);
});

test('ends also when all workflows are stopped half-way', async () => {
  const flow = start();
  await flow.actions();
  // The workflow is now waiting in its race. Cancelling it there still runs the finally block of
  // runLogout, which puts the clean-up actions.
  flow.cancel();
  expect(names(await flow.actions())).toEqual(end);
  expect(clearedContext()).toBe(true);
});
