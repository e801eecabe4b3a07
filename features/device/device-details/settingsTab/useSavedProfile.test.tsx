/*
 * Mounts the hook over a store with loaded details and compares the whole list of dispatched
 * actions.
 */
import { DeviceProfileDownloadActions, deviceDetailsActions } from '@/features/device/records/public';
import { renderInApp } from '@/test/render';
import { sampleDevice } from '@/test/sampleSite';
import { useSavedProfile } from './useSavedProfile';

/**
 * A hook needs a component to run in, and this one draws nothing.
 */
const Tab = () => {
  useSavedProfile();
  return null;
};

// Without a profile uuid the list must stay empty.
it.each([
  ['p1', [DeviceProfileDownloadActions.downloadDeviceProfile({ slug: 'acme', profile_uuid: 'p1' })]],
  [undefined, []],
])('asks for the profile that the sensor has: %s', (device_profile_uuid, asked) => {
  const before = [
    deviceDetailsActions.fetchDeviceDetails('acme', 1),
    deviceDetailsActions.deviceDetailsSuccess(sampleDevice(1, '', { device_profile_uuid })),
  ];
  expect(renderInApp(<Tab />, { before, slug: { slug: 'acme' } }).dispatched).toEqual(asked);
});
