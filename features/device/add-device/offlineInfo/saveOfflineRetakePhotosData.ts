import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { type Position, readPosition } from '@/core/phone/position';
import type { SensorOrientation } from '@/core/records/orientation';
import { type PhotosData, saveOfflineModePhotosToDB } from '@/features/device/photos/public';
import { insertDevice } from '@/framework/offline/devices';
import { insertDeviceLocation } from '@/framework/offline/locations';
import { insertDeviceOrientation } from '@/framework/offline/orientations';

/** Photos without a position are worth more than none. */
const positionLimitMs = 30_000;

const findPosition = async (): Promise<Position | undefined> => {
  console.info('Reading location');
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('No position in time')), positionLimitMs);
  });
  try {
    return await Promise.race([readPosition('Highest'), limit]);
  } catch (error) {
    console.error('Error in Offline mode location', JSON.stringify(describeError(error)));
    return undefined;
  } finally {
    clearTimeout(timer);
  }
};

/** Keeps on the phone what was captured at a sensor, until the cloud can be reached. */
export const saveOfflineRetakePhotosData = async (
  serialNumber: string,
  deviceId: number,
  orgUUID: string,
  slug: string,
  deviceOrientation: Partial<SensorOrientation> | undefined,
  photosData: PhotosData,
): Promise<void> => {
  const position = await findPosition();
  console.info('Offline Photo Sync: Device validation done - All Good!');
  console.debug('Device Serial Number ', serialNumber, 'Device ID ', deviceId, 'Device Slug ', slug);
  await insertDevice(deviceId, serialNumber, orgUUID, slug, 'NORMAL');
  await saveOfflineModePhotosToDB(photosData, deviceId, slug);
  console.info('Saved Offline Mode Photos to DB');
  if (position) {
    const { latitude, longitude } = position.coords;
    await insertDeviceLocation(deviceId, slug, String(latitude), String(longitude), '');
    console.info('Saved Offline Mode Location to DB');
  }
  if (deviceOrientation?.id) await insertDeviceOrientation(deviceId, slug, deviceOrientation.id);
  else VTBugsnag.notify('Device Orientation is undefined!');
};
