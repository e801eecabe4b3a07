/*
 * Opens the general settings inside the whole tab, types a name with the keyboard up and confirms
 * it by a single touch. The last action dispatched must be the settings update with that name.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AccessControl } from '@/core/identity/rights';
import { DEVICE } from '@/core/identity/rightNames';
import { DeviceSettingsAction, deviceDetailsActions as Details } from '@/features/device/records/public';
import { renderInApp } from '@/test/render';
import { sampleDevice } from '@/test/sampleSite';
import { closeKeyboard, openKeyboard, touch } from '@/test/touch';
import { DeviceSettingsContainer } from './DeviceSettingsContainer';

// Uses the actual ScrollView instead of a mock, so that its own handling of touches under an open
// keyboard takes part.
jest.mock('react-native/Libraries/Components/ScrollView/ScrollView', () =>
  jest.requireActual('react-native/Libraries/Components/ScrollView/ScrollView'),
);

/**
 * The first right lets the tab be drawn, the second makes the name editable.
 */
const rights = { permissions: [DEVICE.VIEW_DETAILS, DEVICE.SENSOR_SETTINGS], setPermissions: () => {} };

it('a sensor gets its new name by one press, while the keyboard is still open', async () => {
  const { dispatched } = renderInApp(
    <AccessControl value={rights}>
      <DeviceSettingsContainer navigation={{} as never} testID="TAB" />
    </AccessControl>,
    {
      before: [Details.fetchDeviceDetails('acme', 1), Details.deviceDetailsSuccess(sampleDevice(1))],
      slug: { slug: 'acme' },
    },
  );
  fireEvent.press(screen.getByText('General Settings'));
  const field = await screen.findByTestId('TAB/GENERAL_SETTINGS/INPUT_DEVICE_NAME');
  fireEvent(field, 'focus');
  openKeyboard();
  fireEvent.changeText(field, 'Pump 1');
  // A plain fireEvent.press would call the handler directly and pass even if the scroll view had
  // used up the first touch to close the keyboard.
  await act(async () => touch(screen.getByTestId('TAB/GENERAL_SETTINGS/INPUT_DEVICE_NAME/BTN_DONE')));
  expect(dispatched.at(-1)).toMatchObject({
    type: DeviceSettingsAction.updateDeviceSettings.type,
    payload: { deviceName: 'Pump 1' },
  });
  closeKeyboard();
});
