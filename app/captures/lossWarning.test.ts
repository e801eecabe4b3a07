import { insertBatteryReplacementDevice } from '@/framework/offline/batteryReplacements';
import { clearAllOfflineDataTables } from '@/framework/offline/cleanup';
import { insertDevice } from '@/framework/offline/devices';
import { updatePhotosStatus } from '@/framework/offline/photoUploads';
import { insertDevicePhotos } from '@/framework/offline/photos';
import { noteTakenPhotos, sensorUnknown } from '@/framework/offline/takenPhotos';
import { quieten } from '@/test/quietConsole';
import { signInAs } from '@/test/signInAs';
import { readLossWarning } from './lossWarning';

quieten('info');

const photos =
  'Photos saved in offline are still pending to be uploaded, do you still want to logout? A logout deletes them.';
const data =
  'Data saved in offline are still pending to be uploaded, do you still want to logout? A logout deletes them.';

const left =
  'Photos that were taken, but not saved for a sensor yet, go with a logout. "Add / Replace Photos" or the set-up of ' +
  'their sensor can still use them. Do you still want to logout?';

const savePhoto = async () => {
  await insertDevice(7, 'SN7', 'u1', 'acme', 'NORMAL');
  return insertDevicePhotos(7, 'acme', [{ type: 'install', path: '/install.jpg' }]);
};
const saveBatteryAndTaken = async () => {
  await insertBatteryReplacementDevice(7, 'acme');
  await noteTakenPhotos(1, sensorUnknown, []);
};
const nothing = async () => undefined;

beforeAll(() => signInAs('ada'));
afterEach(clearAllOfflineDataTables);

test.each([
  ['nothing', false, nothing, undefined],
  ['photos that wait', false, async () => updatePhotosStatus(await savePhoto(), 'METADATA_FETCH_FAILURE'), photos],
  ['photos that no sensor has', false, () => noteTakenPhotos(1, sensorUnknown, []), left],
  ['a replaced battery beside such photos', false, saveBatteryAndTaken, data],
  ['a replaced battery', false, () => insertBatteryReplacementDevice(7, 'acme'), data],
  ['no photos that have arrived', false, async () => updatePhotosStatus(await savePhoto(), 'COMPLETED'), undefined],
  ['photos that are being sent', true, nothing, photos],
])('a log-out loses %s', async (_, isUploading, capture, warning) => {
  await capture();
  expect(await readLossWarning(isUploading)).toBe(warning);
});
