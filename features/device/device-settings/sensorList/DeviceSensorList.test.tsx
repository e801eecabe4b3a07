import { act, fireEvent, screen } from '@testing-library/react-native';
import { type DialogRecord, SHOW_DIALOG } from '@/core/feedback/dialogs';
import type { ScreenProps } from '@/core/navigation';
import { AccessControl } from '@/core/identity/rights';
import { DEVICE_PROFILE } from '@/core/identity/rightNames';
import { renderInApp } from '@/test/render';
import { sampleEntry, sampleProfile } from '@/test/sampleProfile';
import { DeviceProfileDownloadActions } from '@/features/device/records/public';
import { CurrentNewSensorSettingsActions as Actions } from '../workingCopy/actions';
import { DeviceSensorList } from './DeviceSensorList';

const saved = sampleProfile({ sensors: [sampleEntry('SNS_MIC_AIRBORNE')] });

const open = () => {
  const leaving = { preventDefault: jest.fn() };
  let leave = (_event: typeof leaving) => {};
  const navigation = {
    goBack: () => leave(leaving),
    addListener: (_name: string, listener: typeof leave) => {
      leave = listener;
      return () => {};
    },
  };
  const props = { navigation, route: { params: { deviceId: 1 } } } as unknown as ScreenProps<'DeviceSensorList'>;
  const drawn = renderInApp(
    <AccessControl value={{ permissions: [DEVICE_PROFILE.UPDATE], setPermissions: () => {} }}>
      <DeviceSensorList {...props} />
    </AccessControl>,
    { before: [DeviceProfileDownloadActions.deviceProfileDownloadSuccess(saved), Actions.copySensorSettings(saved)] },
  );
  const dialogs = () =>
    drawn.dispatched
      .filter(({ type }) => type === SHOW_DIALOG)
      .map(action => (action as unknown as { payload: DialogRecord }).payload);
  return { ...drawn, dialogs, leaving, swipe: () => act(() => leave(leaving)) };
};

it('asks before a swipe gives up what was changed, and lets go once that is decided', () => {
  const { dialogs, leaving, swipe, dispatched } = open();
  swipe();
  expect(leaving.preventDefault).not.toHaveBeenCalled();

  const airborne = screen.getByTestId(/DEVICE_SENSOR_CARD\/5\/BTN_SWITCH$/);
  fireEvent(airborne, 'valueChange', false);
  swipe();
  expect(leaving.preventDefault).toHaveBeenCalledTimes(1);
  const [question] = dialogs();
  act(() => question!.buttons!.find(({ text }) => text === 'Discard')!.onPress());
  expect(dispatched.at(-1)).toEqual(Actions.copySensorSettings(saved));
  expect(leaving.preventDefault).toHaveBeenCalledTimes(1);
});
