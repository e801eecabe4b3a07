// The app had ended; now the phone opens it, and hands over why.
import { DeviceEventEmitter, Linking, NativeModules, Platform } from 'react-native';
import { captureOpeningPress } from '@/core/channels/openingPress';
import { readInitialLink } from '@/core/phone/links';
import { notifications } from '@/core/phone/notifications';
import type { StoreAction } from '@/core/reducer';
import { handlePushes } from './handlePushes';

const mockFromRecentApps = jest.fn(async () => false);
jest.mock('@/modules/phone-system', () => ({ isFromRecentApps: () => mockFromRecentApps() }));

const address = 'https://portal.test/acme/app/alarms?path=';
const pressOn = (id: string) => ({ notification: { id, data: { feature: 'Alarm', url: address + id } } });
const settle = () => new Promise(resolve => setTimeout(resolve, 20));

it('a press on a notice that the app had shown leads to its alarm, once', async () => {
  const sent: StoreAction[] = [];
  const tellPress = (id: string) =>
    DeviceEventEmitter.emit('app.notifee.notification-event', { type: 1, detail: pressOn(id) });
  const signIn = async () => {
    const stop = handlePushes(
      action => sent.push(action),
      () => undefined,
    );
    await settle();
    return stop;
  };
  captureOpeningPress();
  if (Platform.OS === 'ios') tellPress('7');
  else NativeModules.NotifeeApiModule.getInitialNotification = async () => pressOn('7');
  const signOut = await signIn();
  // Android may report the same press again as an event, and reports it each time the app asks.
  tellPress('7');
  tellPress('8');
  signOut();
  (await signIn())();
  const opened = sent.filter(({ type }) => type.endsWith('PN_OPENED'));
  expect(opened).toEqual(['7', '8'].map(id => expect.objectContaining({ url: address + id })));
});

it('a link opens what it names, but not again when the app comes back from the recent apps', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(`${address}7`);
  expect(await readInitialLink()).toBe(`${address}7`);
  mockFromRecentApps.mockResolvedValue(true);
  expect(await readInitialLink()).toBeNull();
});

it('a notification that was opened once does nothing when the app comes back from the recent apps', async () => {
  NativeModules.NotifeeApiModule.getInitialNotification = async () => pressOn('7');
  mockFromRecentApps.mockResolvedValue(true);
  expect(await notifications.readOpeningPress()).toBeUndefined();
});
