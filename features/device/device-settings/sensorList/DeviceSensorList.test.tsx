import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Action } from 'redux';
import { type DialogRecord, SHOW_DIALOG } from '@/core/feedback/dialogs';
import type { ScreenProps } from '@/core/navigation';
import { AccessControl } from '@/core/identity/rights';
import { DEVICE_PROFILE } from '@/core/identity/rightNames';
import { renderInApp } from '@/test/render';
import { sampleEntry, sampleProfile } from '@/test/sampleProfile';
import { sampleDevice } from '@/test/sampleSite';
import { deviceDetailsActions, DeviceProfileDownloadActions } from '@/features/device/records/public';
import { CurrentNewSensorSettingsActions as Actions } from '../workingCopy/actions';
import { DeviceSensorList } from './DeviceSensorList';

/**
 * The accelerometer's one reading rate in the sample, so that switching it off leaves none
 * enabled.
 */
const rate = (enable: boolean) => [{ datapoint_type: 'SNS_ACC_X_AXIS_1', name: 'Axial 3200', odr: 3200, enable }];
const saved = sampleProfile({
  sensors: [sampleEntry('SNS_MIC_AIRBORNE'), sampleEntry('SNS_ACCELEROMETER', {}, rate(true))],
});

/**
 * Pass other actions to start from a different state, such as a profile that hasn't been read yet.
 */
const open = (
  before: Action[] = [
    DeviceProfileDownloadActions.deviceProfileDownloadSuccess(saved),
    Actions.copySensorSettings(saved),
  ],
) => {
  // Plays the event that navigation sends before a screen is removed. A call of preventDefault
  // means that the screen held the user back.
  const leaving = { preventDefault: jest.fn(), data: { action: { type: 'POP' } } };
  // Replaced by the screen's own listener once it subscribes. goBack and swipe look the variable
  // up when called, so they run the latest listener.
  let leave = (_event: typeof leaving) => {};
  const navigation = {
    // Goes through the same listener as a swipe, as a real removal would.
    goBack: () => leave(leaving),
    getParent: () => undefined,
    isFocused: () => true,
    addListener: (name: string, listener: typeof leave) => {
      if (name === 'beforeRemove') leave = listener;
      return () => {};
    },
  };
  const props = {
    navigation,
    route: { params: { deviceId: 1, profileUUID: 'p1' } },
  } as unknown as ScreenProps<'DeviceSensorList'>;
  // The update right is granted because the switches are disabled without it.
  const drawn = renderInApp(
    <AccessControl value={{ permissions: [DEVICE_PROFILE.UPDATE], setPermissions: () => {} }}>
      <NavigationContext value={navigation as never}>
        <DeviceSensorList {...props} />
      </NavigationContext>
    </AccessControl>,
    { before, slug: { slug: 'acme' } },
  );
  // Filters afresh on each call, so it also finds dialogs that were shown after open returned.
  const dialogs = () =>
    drawn.dispatched
      .filter(({ type }) => type === SHOW_DIALOG)
      .map(action => (action as unknown as { payload: DialogRecord }).payload);
  return { ...drawn, dialogs, leaving, swipe: () => act(() => leave(leaving)) };
};

/**
 * The 5 is the card's position in the list of active sensors; reordering that list changes which
 * card this finds.
 */
const airborne = () => screen.getByTestId(/DEVICE_SENSOR_CARD\/5\/BTN_SWITCH$/);
const saveButton = () => screen.getByTestId(/BTN_SAVE$/);

it('can be saved while something differs from the saved profile, on whichever page it was changed', () => {
  const { dispatch } = open();
  expect(airborne()).toBeEnabled();
  expect(saveButton()).toBeDisabled();
  fireEvent(airborne(), 'valueChange', false);
  expect(saveButton()).toBeEnabled();
  // Back to the saved value: the button has to compare with the saved profile, not merely note
  // that something was touched.
  fireEvent(airborne(), 'valueChange', true);
  expect(saveButton()).toBeDisabled();
  // This setting belongs to the schedule page and has no control in this list, yet it has to
  // enable the button here.
  act(() => dispatch(Actions.modifyCUIBatterySettings('cloud_update_interval_bat_fe', 'minute', 45)));
  expect(saveButton()).toBeEnabled();
});

// Each change would be stopped or questioned on its own page. Saving from the list must raise the
// same objection, and just that one.
it.each([
  [Actions.modifyAccelerometerEnableNoOfReadings('enable', false, 3200), 'Select atleast 3200 ODR'],
  [Actions.modifyCUIBatterySettings('cloud_update_interval_bat_fe', 'hour', 'Same as power'), 'drain the battery'],
])('objects to a change as the page of that change does (%j)', (change, objection) => {
  const { dispatch, dialogs } = open();
  act(() => dispatch(change));
  fireEvent.press(saveButton());
  expect(dialogs().map(({ message }) => message)).toEqual([expect.stringContaining(objection)]);
});

it('asks before a swipe gives up what was changed, and lets go once that is decided', () => {
  const { dialogs, leaving, swipe, dispatched } = open();
  swipe();
  // Off and on again leaves nothing changed, so the next swipe must pass without a question.
  for (const isOn of [false, true]) fireEvent(airborne(), 'valueChange', isOn);
  swipe();
  expect(leaving.preventDefault).not.toHaveBeenCalled();

  fireEvent(airborne(), 'valueChange', false);
  swipe();
  expect(leaving.preventDefault).toHaveBeenCalledTimes(1);
  const [question] = dialogs();
  act(() => question!.buttons!.find(({ text }) => text === 'Discard')!.onPress());
  // Discarding puts the saved profile back into the working copy.
  expect(dispatched).toContainEqual(Actions.copySensorSettings(saved));
  // Still one call: if leaving after the decision were held back again, the count would rise to
  // two.
  expect(leaving.preventDefault).toHaveBeenCalledTimes(1);
});

it('shows no switch before the settings are read, and asks for them again when they could not be', () => {
  // The device is known here but its profile hasn't arrived, so there is nothing yet to show on a
  // switch.
  const { dispatch, dispatched } = open([
    deviceDetailsActions.fetchDeviceDetails('acme', 1),
    deviceDetailsActions.deviceDetailsSuccess(sampleDevice(1, '', { device_profile_uuid: 'p1' })),
  ]);
  expect(screen.queryByRole('switch')).toBeNull();
  act(() => dispatch(DeviceProfileDownloadActions.deviceProfileDownloadFailure('')));
  screen.getByText("The sensor's settings could not be loaded.");
  fireEvent.press(screen.getByText('Retry'));
  // Retry has to be the last action and has to ask for the same profile that the route names.
  expect(dispatched.at(-1)).toEqual(
    DeviceProfileDownloadActions.downloadDeviceProfile({ slug: 'acme', profile_uuid: 'p1' }),
  );
  // A successful download after the failure brings the switches back without opening the screen
  // anew.
  act(() => dispatch(DeviceProfileDownloadActions.deviceProfileDownloadSuccess(saved)));
  expect(airborne()).toBeEnabled();
});
