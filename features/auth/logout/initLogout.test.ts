/*
 * Checks when initLogout asks before a log-out and when it leaves at once. A case first puts its
 * offline work into the tables, then starts the log-out with a dispatch that only collects
 * actions, so the dialog can be read and its buttons pressed by hand. The question's text is
 * compared first, then the effect of "No", then that of "Yes".
 */
import type { DialogRecord } from '@/core/feedback/dialogs';
import { insertBatteryReplacementDevice } from '@/framework/offline/batteryReplacements';
import { clearAllOfflineDataTables } from '@/framework/offline/cleanup';
import { insertDevice } from '@/framework/offline/devices';
import { insertDevicePhotos, updatePhotosStatus } from '@/framework/offline/photos';
import { quieten } from '@/test/quietConsole';
import { initLogout } from './initLogout';

quieten('info');

const normal = 'Are you sure you want to log out?';
const photos = 'Photos saved in offline are still pending to be uploaded, do you still want to logout?';
const data = 'Data saved in offline are still pending to be uploaded, do you still want to logout?';

/**
 * The device row goes in before its photo, both under the number 7. The value returned identifies
 * the photo for the status change that follows.
 */
const savePhoto = async () => {
  await insertDevice(7, 'SN7', 'u1', 'acme', 'NORMAL');
  return insertDevicePhotos(7, 'acme', 'install', '/install.jpg');
};
const failToSendPhoto = async () => updatePhotosStatus([await savePhoto()], 'METADATA_FETCH_FAILURE');
const sendPhoto = async () => updatePhotosStatus([await savePhoto()], 'COMPLETED');
const nothing = async () => undefined;

// A photo left pending by one case would otherwise bring its question into the next.
afterEach(clearAllOfflineDataTables);

test.each([
  ['asks', undefined, false, nothing, normal],
  ['does not ask when told not to', true, false, nothing, undefined],
  ['asks all the same when photos wait', true, false, failToSendPhoto, photos],
  ['asks all the same when a battery was replaced', true, false, () => insertBatteryReplacementDevice(7, 'acme'), data],
  ['does not ask for photos that have arrived', true, false, sendPhoto, undefined],
  ['asks all the same while photos are sent', true, true, nothing, photos],
])('%s', async (_, skipConfirm, isUploading, capture, message) => {
  await capture();
  const leave = jest.fn();
  const shown: { payload: DialogRecord }[] = [];
  await initLogout(((action: never) => shown.push(action)) as never, isUploading, leave, skipConfirm);
  expect(shown.map(({ payload }) => payload.message)).toEqual(message ? [message] : []);
  expect(leave).toHaveBeenCalledTimes(message ? 0 : 1);
  // With a dialog the count must stay at 0 after "No". Without one, shown[0] is undefined, the
  // optional chain does nothing and the count stays at 1.
  shown[0]?.payload.buttons?.find(({ text }) => text === 'No')?.onPress();
  expect(leave).toHaveBeenCalledTimes(message ? 0 : 1);
  shown[0]?.payload.buttons?.find(({ text }) => text === 'Yes')?.onPress();
  expect(leave).toHaveBeenCalledTimes(1);
});
