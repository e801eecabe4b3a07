/*
 * Renders the general settings over a store that already holds a sensor, types into both texts,
 * and lets an outside change arrive before the second text is confirmed. The one action dispatched
 * by the press has to carry the description alone, together with the text its editing began with.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AccessControl } from '@/core/identity/rights';
import { DEVICE } from '@/core/identity/rightNames';
import { DeviceSettingsAction, deviceDetailsActions as Details } from '@/features/device/records/public';
import { renderInApp } from '@/test/render';
import { sampleDevice } from '@/test/sampleSite';
import { DeviceGeneralSettings } from './DeviceGeneralSettings';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('a confirmed description goes alone, whatever somebody else did to the sensor while it was typed', async () => {
  const device = sampleDevice(1, '', { name: 'Pump 1', description: 'Old' });
  const { dispatch, dispatched } = renderInApp(
    <AccessControl value={{ permissions: [DEVICE.SENSOR_SETTINGS], setPermissions: () => {} }}>
      <DeviceGeneralSettings testID="GENERAL" />
    </AccessControl>,
    { before: [Details.fetchDeviceDetails('acme', 1), Details.deviceDetailsSuccess(device)], slug: { slug: 'acme' } },
  );
  // Typed but never confirmed, so "Pump." must not turn up in the request below.
  fireEvent.changeText(screen.getByTestId('GENERAL/INPUT_DEVICE_NAME'), 'Pump.');
  fireEvent(screen.getByTestId('GENERAL/INPUT_DEVICE_DESCRIPTION'), 'focus');
  fireEvent.changeText(screen.getByTestId('GENERAL/INPUT_DEVICE_DESCRIPTION'), 'New');
  // Arrives while "New" is unsaved. The field then keeps "Old" as its beginning, which is why the
  // request says before "Old" and not "Theirs".
  act(() => dispatch(Details.deviceDetailsTold([{ id: 1, name: 'Theirs', description: 'Theirs' }])));
  // Empties the record in place, so that the comparison sees only what the press dispatches.
  dispatched.length = 0;
  await act(async () => fireEvent.press(screen.getByTestId('GENERAL/INPUT_DEVICE_DESCRIPTION/BTN_DONE')));
  const change = { description: 'New', before: { description: 'Old' } };
  expect(dispatched).toEqual([
    DeviceSettingsAction.updateDeviceSettings({ slug: 'acme', id: 1, ...change, isShowProgress: true }),
  ]);
});
