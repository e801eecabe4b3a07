// The app had ended; now the phone opens it, and hands over why.
import { DeviceEventEmitter, Linking, NativeModules, Platform } from 'react-native';
import { captureOpeningPress } from '@/core/channels/openingPress';
import { readInitialLink } from '@/core/phone/links';
import type { StoreAction } from '@/core/reducer';
import { handlePushes } from './handlePushes';

const mockFromRecentApps = jest.fn(async () => false);
jest.mock('@/modules/phone-system', () => ({ isFromRecentApps: () => mockFromRecentApps() }));

const alarm = { id: 'shown-by-the-app', data: { feature: 'Alarm', url: 'https://portal.test/acme/app/alarms?path=7' } };
const press = { type: 1, detail: { notification: alarm, pressAction: { id: 'default' } } };
const settle = () => new Promise(resolve => setTimeout(resolve, 20));

it('a press on a notice that the app had shown leads to its alarm, once', async () => {
  const sent: StoreAction[] = [];
  const tellPress = () => DeviceEventEmitter.emit('app.notifee.notification-event', press);
  captureOpeningPress();
  if (Platform.OS === 'ios') tellPress();
  else NativeModules.NotifeeApiModule.getInitialNotification = async () => press.detail;
  const stop = handlePushes(
    action => sent.push(action),
    () => undefined,
  );
  await settle();
  // Android may tell the same press again as an event.
  tellPress();
  stop();
  expect(sent.filter(({ type }) => type.endsWith('PN_OPENED'))).toEqual([
    expect.objectContaining({ url: alarm.data.url }),
  ]);
});

it('a link opens what it names, but not again when the app comes back from the recent apps', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(alarm.data.url);
  expect(await readInitialLink()).toBe(alarm.data.url);
  mockFromRecentApps.mockResolvedValue(true);
  expect(await readInitialLink()).toBeNull();
});
