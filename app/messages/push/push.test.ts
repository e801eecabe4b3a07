/*
 * Plays the phone for handlePushes: the push library is replaced by one that puts its handlers
 * into a shared object, and a test calls them to make a push arrive or be tapped. Dispatched
 * actions and published messages are gathered in two lists that start empty for each test, and
 * toastOf then tells what the screens would show. Calls for notices are read from a global record.
 * What the modules remember, such as the ids already followed, lasts from one test to the next.
 * The last test leaves pushes aside and checks the order in which groups and channels are made.
 */
import { captureOpeningPress, dropOpeningPress } from '@/core/channels/openingPress';
import { createNotifChannelsAndGroups } from '@/core/channels/notificationChannels';
import { keyOnAppOpenInitialPNData } from '@/core/config/storageKeys';
import type { PushMessage } from '@/core/contexts';
import sessionStore from '@/core/utils/sessionStore';
import { type LocalNotification, notifications } from '@/core/phone/notifications';
import type { StoreAction } from '@/core/reducer';
import { quieten } from '@/test/quietConsole';
import { handlePushes } from './handlePushes';
import { toastOf } from './pushToast';

type Handler = (message: PushMessage) => void;
/**
 * A handler is here only while somebody listens, except for the background one, which stays after
 * stop.
 */
const phone: { foreground?: Handler; background?: Handler; opened?: Handler; initial: PushMessage | null } = {
  initial: null,
};

jest.mock('@/core/phone/push', () => {
  // Like the real listeners it returns a function that ends the listening. Deleting the handler
  // lets a test see that stop has reached it.
  const listen = (mode: 'foreground' | 'opened') => (handler: Handler) => {
    phone[mode] = handler;
    return () => delete phone[mode];
  };
  return {
    pushMessaging: {
      listenToForegroundPush: listen('foreground'),
      listenToOpenedPush: listen('opened'),
      handleBackgroundPush: (handler: Handler) => (phone.background = handler),
      // Reads the value at the time of the call, so a test has to set phone.initial before it
      // calls begin.
      readInitialPush: async () => phone.initial,
    },
  };
});

quieten('info', 'error');

interface Record {
  call: string;
  args: unknown[];
}
const records = () => (globalThis as unknown as { phoneRecords: Record[] }).phoneRecords;
const shown = () =>
  records()
    .filter(({ call }) => call === 'show')
    .map(({ args }) => args[0] as { subtitle: string; android: { groupId: string } });
const press = (index: number) => (globalThis as unknown as { phonePress: (index: number) => void }).phonePress(index);
const settle = () => new Promise(resolve => setTimeout(resolve, 5));

/**
 * Has no messageId on purpose of these tests: followOnce can't recognise it, so each tap on it
 * counts, in one test after another. Its feature is in capitals, which isFeature ignores.
 */
const alarm: PushMessage = {
  notification: { title: 'Alarm', body: 'High', android: { channelId: 'alarm_silent' } },
  data: { feature: 'ALARM', url: 'https://portal/acme/app/alarms?id=7' },
};

let sent: StoreAction[];
let published: PushMessage[];
let stop: () => void;
/**
 * Waits until start is through, so that its own progress actions are already in the list when a
 * test goes on.
 */
const begin = async () => {
  stop = handlePushes(
    action => sent.push(action),
    message => published.push(message),
  );
  await settle();
};
const links = () =>
  sent.filter(({ type }) => type.endsWith('PN_OPENED')).map(action => (action as unknown as { url: string }).url);

beforeEach(() => {
  sent = [];
  published = [];
  phone.initial = null;
  // Empties the array in place, because the global keeps pointing to the same one.
  records()?.splice(0);
});
// Also runs after tests that have called stop themselves, so stop has to bear a second call.
afterEach(() => stop?.());

it('shows alarms under one summary, never as a toast, and a tap opens the link once', async () => {
  await begin();
  phone.foreground?.(alarm);
  await settle();
  phone.foreground?.(alarm);
  await settle();
  // Two alarms make three notices, not four: the summary comes with the first alarm only.
  expect(shown().map(({ subtitle }) => subtitle)).toEqual([
    'Tap to open alarms',
    'Tap to go to the alarm',
    'Tap to go to the alarm',
  ]);
  expect(shown()[1]?.android.groupId).toBe('alarm_group');
  // Alarms are published without showToast, and toastOf gives nothing without it.
  expect(published.map(toastOf)).toEqual([undefined, undefined]);
  press(1);
  expect(links()).toEqual([alarm.data!.url]);
});

// The first three rows are steps listed in pushToast, with their own kind, time and id.
// PROV-INITIATED isn't listed, and News is no device push although its details are, so both fall
// back to info, 20 seconds and no id. The spellings of "device" show that case doesn't matter.
it.each([
  ['Device', 'PROV-IN-PROGRESS', 'info', 20_000, 'PROVISION-42'],
  ['device', 'PROV-FAILED', 'error', 60_000, 'PROVISION-42'],
  ['DEVICE', 'PROVISIONED', 'success', 20_000, 'PROVISION-42'],
  ['Device', 'PROV-INITIATED', 'info', 20_000, undefined],
  ['News', 'PROVISIONED', 'info', 20_000, undefined],
])('a %s push with %s becomes a toast', async (feature, details, variant, timeout_ms, toastId) => {
  await begin();
  phone.foreground?.({ notification: { title: 'T', body: 'B' }, data: { feature, details, resource_id: '42' } });
  expect(toastOf(published[0]!)?.notification).toMatchObject({
    title: 'T',
    message: 'B',
    options: { variant, timeout_ms, toastId },
  });
});

// These pushes do ask for a toast, as each one in the foreground that is no alarm; it is the
// missing title or body that makes toastOf return nothing.
it.each([{ title: 'T' }, { body: 'B' }, undefined])('a push that says only %j becomes none', async notification => {
  await begin();
  phone.foreground?.({ notification, data: { feature: 'Device' } });
  expect(published.map(toastOf)).toEqual([undefined]);
});

it('a background push reaches the screens without a toast', async () => {
  await begin();
  // Has both texts, so only showToast: false can be what holds the toast back.
  phone.background?.({ notification: { title: 'T', body: 'B' }, data: { resource_id: '42', details: 'PROVISIONED' } });
  expect(published).toEqual([expect.objectContaining({ showToast: false })]);
  expect(toastOf(published[0]!)).toBeUndefined();
});

// The sensor push returns before any progress is shown, so the counts are 0 and 0. The other two
// show it, report what is missing and remove it, which makes 1 and 1.
it.each([
  ['a sensor push', { data: { feature: 'Device', url: 'https://portal/x' } }],
  ['a push without data', {}],
  ['a push without a link', { data: { feature: 'Alarm' } }],
])('a tap on %s opens nothing and leaves no spinner', async (_, message) => {
  await begin();
  // Drops the progress actions of start, so that only those of the tap are counted.
  sent = [];
  phone.opened?.(message);
  expect(links()).toEqual([]);
  expect(sent.filter(({ type }) => type.includes('SHOW')).length).toBe(
    sent.filter(({ type }) => type.includes('REMOVE')).length,
  );
});

it('the press that started the app is handled once, also after signing out and in', async () => {
  captureOpeningPress();
  // The kept press has no id, so followedIds can't stop a repeat. It stays single only if taking
  // it at the first sign-in also removes it.
  sessionStore.setItem(keyOnAppOpenInitialPNData, { type: 'press', detail: { notification: alarm } });
  await begin();
  stop();
  expect(phone.foreground).toBeUndefined();
  await begin();
  expect(links()).toEqual([alarm.data!.url]);
  // A new tap while signed in is no repeat and adds a second link.
  phone.opened?.(alarm);
  expect(links()).toHaveLength(2);
});

it('a press that has opened the app is not followed by another account, nor told again to the next', async () => {
  phone.initial = { ...alarm, messageId: 'of-ada' };
  captureOpeningPress();
  sessionStore.setItem(keyOnAppOpenInitialPNData, { type: 'press', detail: { notification: alarm } });
  dropOpeningPress();
  // The initial push is still there in the second round. The first round has passed its id through
  // followOnce without opening anything, so the id alone is enough to stop it then.
  for (let time = 0; time < 2; time += 1) {
    await begin();
    stop();
  }
  expect(links()).toEqual([]);
});

it('a press while the drawer is away is handled once it is back', async () => {
  const handle = jest.spyOn(notifications, 'handleBackgroundEvents');
  await begin();
  stop();
  // Takes the handler that was set last, as the phone would, and calls it while nobody is signed
  // in. The press must wait: no link yet, then exactly one after the next begin.
  handle.mock.lastCall?.[0]({ type: 'press', detail: { notification: alarm as LocalNotification } });
  expect(links()).toEqual([]);
  await begin();
  expect(links()).toEqual([alarm.data!.url]);
});

// Android wants a group to exist before a channel names it. Only the first argument of each call
// is compared, and the categories must come last with all four channel ids.
it('makes the groups before the channels in them', async () => {
  await createNotifChannelsAndGroups();
  const channels = ['alarm', 'alarm_silent', 'provision_updates', 'provision_updates_silent'];
  expect(records().map(({ call, args: [subject] }) => [call, subject])).toEqual([
    ['askPermission', undefined],
    ['createGroup', 'alarm_group'],
    ['createGroup', 'provision_updates_group'],
    ...channels.map(id => ['createChannel', expect.objectContaining({ id })]),
    ['setCategories', channels],
  ]);
});
