import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { AppRegistry, DeviceEventEmitter } from 'react-native';
import { localSettings } from '@/core/config/localSettings';
import { toast } from '@/core/feedback/toasts';
import { startLocalCloud, type RunningCloud } from '@/scripts/lib/localCloud';
import { notifications } from '@/core/phone/notifications';
import { faults } from '@/test/phoneWorld';

// The first run on a machine compiles every library that phones take, also those of the first screens.
const loadMs = 300_000;
const screenMs = 120_000;
jest.setTimeout(loadMs);
let cloud: RunningCloud;
let Root: ComponentType;

/** The root as the phone's own program finds it. */
const loadRoot = () => {
  const register = jest.spyOn(AppRegistry, 'registerComponent');
  require('../../index');
  return register.mock.calls.at(-1)![1]() as ComponentType;
};

beforeAll(async () => {
  cloud = await startLocalCloud(0, { CLOUD_LATENCY_MS: '0' });
  jest.doMock('../../.env.json', () => localSettings(cloud.port), { virtual: true });
  Root = loadRoot();
});

afterAll(() => cloud.stop());

const see = (testID: string) => screen.findByTestId(testID, {}, { timeout: screenMs });

const receiveAlarm = async (title: string) => {
  DeviceEventEmitter.emit('rnfb_messaging_message_received', {
    notification: { title, body: 'Critical' },
    threadId: 'alarm',
    data: { feature: 'alarm' },
  });
  const titles = async () => (await notifications.readShownNotifications()).map(shown => shown.title);
  await waitFor(async () => expect(await titles()).toContain(title), { timeout: screenMs });
};

it('starts, signs in, lists the assets, shows alarms and signs out', async () => {
  render(<Root />);
  fireEvent.changeText(await see('FEATURES/AUTH/LOGIN/INPUT_EMAIL'), 'admin@acme.test');
  fireEvent.press(screen.getByTestId('FEATURES/AUTH/LOGIN/BTN_NEXT'));
  fireEvent.changeText(await see('FEATURES/AUTH/LOGIN/INPUT_PASSWORD'), 'Sample-pass-1');
  fireEvent.press(screen.getByTestId('FEATURES/AUTH/LOGIN/BTN_LOGIN'));
  await screen.findByText('Compressor Station', {}, { timeout: screenMs });
  // The second joins the group of the first.
  await receiveAlarm('Pump 4 is hot');
  await receiveAlarm('Pump 5 is hot');
  // The drawer is mounted from the start, so it needn't be opened.
  fireEvent.press(screen.getByTestId('SRC/CONFIG/SIDEBAR/LOG_OUT_ITEM', { includeHiddenElements: true }));
  const yes = await see('SRC/CONFIG/LOGOUT_DIALOG/BTN_YES');
  const { store } = require('@/app/store/store') as typeof import('@/app/store/store');
  // Screen readers hear it too, so it lies above the question.
  act(() => void store.dispatch(toast({ title: 'Error', message: 'Camera Permission Denied', kind: 'error' })));
  await screen.findByText('Camera Permission Denied', {}, { timeout: screenMs });
  fireEvent.press(yes);
  await see('FEATURES/AUTH/LOGIN/INPUT_EMAIL');
  expect(faults).toEqual([]);
});
