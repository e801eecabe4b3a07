// The app had ended; now the phone opens it, and hands over why.
import { DeviceEventEmitter, Linking, NativeModules, Platform } from 'react-native';
import { captureOpeningPress } from '@/core/channels/openingPress';
import { readInitialLink } from '@/core/phone/links';
import { notifications } from '@/core/phone/notifications';
import type { StoreAction } from '@/core/reducer';
import { handlePushes } from './handlePushes';

/**
 * Jest lifts jest.mock above this line and lets its factory use outer names only if they begin
 * with "mock". The arrow function in the factory reads the variable when it is called, not while
 * it is still unset.
 */
const mockComeBack = jest.fn(async () => false);
jest.mock('@/modules/phone-system', () => ({ hasComeBack: () => mockComeBack() }));

/**
 * Ends in an open parameter, so an id can be appended: pressOn('7') carries a link that ends in
 * "path=7".
 */
const address = 'https://portal.test/acme/app/alarms?path=';
const pressOn = (id: string) => ({ notification: { id, data: { feature: 'Alarm', url: address + id } } });
/**
 * Real time, long enough for the waits inside handlePushes to finish before a test goes on.
 */
const settle = () => new Promise(resolve => setTimeout(resolve, 20));

const notices = 'app.notifee.notification-event';
/**
 * Speaks to the library's own event channel, so the real notifications wrapper is tested along
 * with the handlers.
 */
const tellPress = (detail: object, channel = notices) => DeviceEventEmitter.emit(channel, { type: 1, detail });
const alarm = (id: string) => expect.objectContaining({ url: address + id });

let sent: StoreAction[];
beforeEach(() => (sent = []));
const opened = () => sent.filter(({ type }) => type.endsWith('PN_OPENED'));
/**
 * Collects the dispatched actions and ignores published messages, since these tests are only about
 * links.
 */
const signIn = async () => {
  const stop = handlePushes(
    action => sent.push(action),
    () => undefined,
  );
  await settle();
  return stop;
};

it('a press on a notice that the app had shown leads to its alarm, once', async () => {
  captureOpeningPress();
  // While iOS wakes the app, it isn't in the foreground yet.
  if (Platform.OS === 'ios') tellPress(pressOn('7'), `${notices}-background`);
  else NativeModules.NotifeeApiModule.getInitialNotification = async () => pressOn('7');
  // Press 7 is known before this sign-in, comes again as an event, and may be told once more at
  // the second sign-in. It counts once because followedIds belongs to the module and outlives
  // signing out.
  const signOut = await signIn();
  // Android may report the same press again as an event, and reports it each time the app asks.
  tellPress(pressOn('7'));
  // A press with a new id must still get through, which shows that only repeats are held back.
  tellPress(pressOn('8'));
  signOut();
  (await signIn())();
  expect(opened()).toEqual([alarm('7'), alarm('8')]);
});

// Push 5 comes as the initial push and as an opened one, push 6 as an opened one and as a press on
// a notice. That notice has an id of its own, so the test passes only if the press is matched by
// the message id in its remote part.
it('a press on a push leads to its alarm once, however many ways tell of it', async () => {
  const push = (id: string) => ({ messageId: `push-${id}`, data: { feature: 'Alarm', url: address + id } });
  NativeModules.NativeRNFBTurboMessaging.getInitialNotification = async () => push('5');
  const signOut = await signIn();
  for (const id of ['5', '6']) DeviceEventEmitter.emit('rnfb_messaging_notification_opened', push(id));
  tellPress({ notification: { id: 'shown-by-the-system', remote: { messageId: 'push-6' }, data: push('6').data } });
  signOut();
  expect(opened()).toEqual([alarm('5'), alarm('6')]);
});

it('a link opens what it names, but not again when the app comes back from the recent apps', async () => {
  // The phone gives the same address both times; only the answer of mockComeBack differs between
  // the two reads.
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(`${address}7`);
  expect(await readInitialLink()).toBe(`${address}7`);
  mockComeBack.mockResolvedValue(true);
  expect(await readInitialLink()).toBeNull();
});

it('a notification that was opened once does nothing when the app comes back from the recent apps', async () => {
  NativeModules.NotifeeApiModule.getInitialNotification = async () => pressOn('7');
  mockComeBack.mockResolvedValue(true);
  expect(await notifications.readOpeningPress()).toBeUndefined();
});
