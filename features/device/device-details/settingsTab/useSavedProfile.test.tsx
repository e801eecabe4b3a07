import { act } from '@testing-library/react-native';
import type { DeviceProfileRecord } from '@/core/records/profile';
import { CurrentNewSensorSettingsActions } from '@/features/device/device-settings/public';
import { DeviceProfileDownloadActions, deviceDetailsActions } from '@/features/device/records/public';
import { renderInApp } from '@/test/render';
import { sampleDevice } from '@/test/sampleSite';
import { useSavedProfile } from './useSavedProfile';

const { copySensorSettings } = CurrentNewSensorSettingsActions;
const { deviceProfileDownloadSuccess, downloadDeviceProfile } = DeviceProfileDownloadActions;

const Tab = () => {
  useSavedProfile();
  return null;
};

const profile = (revision: number) =>
  ({ revision, profile_objects: { sensor_configuration: [] } }) as unknown as DeviceProfileRecord;

const open = (device_profile_uuid?: string) => {
  const before = [
    deviceDetailsActions.fetchDeviceDetails('acme', 1),
    deviceDetailsActions.deviceDetailsSuccess(sampleDevice(1, '', { device_profile_uuid })),
  ];
  return renderInApp(<Tab />, { before, slug: { slug: 'acme' } });
};

it('copies each profile that is saved, but leaves edits alone when the sensor itself is read anew', () => {
  const { dispatch, dispatched } = open('p1');
  expect(dispatched).toEqual([downloadDeviceProfile({ slug: 'acme', profile_uuid: 'p1' })]);
  const copies = () => dispatched.filter(({ type }) => type === copySensorSettings.type);
  act(() => dispatch(deviceProfileDownloadSuccess(profile(1))));
  expect(copies()).toEqual([copySensorSettings(profile(1))]);

  // The place of some sensor is uploaded while somebody edits this one's settings.
  act(() => dispatch(deviceDetailsActions.resetDeviceDetails()));
  act(() => dispatch(deviceDetailsActions.fetchDeviceDetails('acme', 1)));
  act(() => dispatch(deviceDetailsActions.deviceDetailsSuccess(sampleDevice(1, '', { device_profile_uuid: 'p1' }))));
  expect(copies()).toHaveLength(1);

  act(() => dispatch(deviceProfileDownloadSuccess(profile(2))));
  expect(copies()).toEqual([copySensorSettings(profile(1)), copySensorSettings(profile(2))]);
});

it('asks for nothing when the sensor has no profile', () => expect(open().dispatched).toEqual([]));
