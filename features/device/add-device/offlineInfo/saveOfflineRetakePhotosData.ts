import type { Dispatch } from 'redux';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { type Position, readPosition } from '@/core/phone/position';
import type { SensorOrientation } from '@/core/records/orientation';
import type { StoreAction } from '@/core/reducer';
import { startUploads } from '@/features/device/field-capture/public';
import { type PhotosData, saveOfflineModePhotosToDB } from '@/features/device/photos/public';
import { bindAccount } from '@/framework/offline/account';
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

const keepPosition = async (deviceId: number, slug: string, dispatch: Dispatch<StoreAction>): Promise<void> => {
  const asOwner = bindAccount();
  const position = await findPosition();
  if (!position) return;
  const { latitude, longitude } = position.coords;
  await asOwner(() => insertDeviceLocation(deviceId, slug, String(latitude), String(longitude), ''));
  console.info('Saved Offline Mode Location to DB');
  startUploads(dispatch);
};

/**
 * Keeps on the phone what was captured at a sensor, until the cloud can be reached. Nobody waits for the position, which
 * inside a hall may never come.
 */
export const saveOfflineRetakePhotosData = async (
  serialNumber: string,
  deviceId: number,
  orgUUID: string,
  slug: string,
  deviceOrientation: Partial<SensorOrientation> | undefined,
  photosData: PhotosData,
  dispatch: Dispatch<StoreAction>,
): Promise<void> => {
  console.info('Offline Photo Sync: Device validation done - All Good!');
  console.debug('Device Serial Number ', serialNumber, 'Device ID ', deviceId, 'Device Slug ', slug);
  const asOwner = bindAccount();
  const orientationId = deviceOrientation?.id;
  await insertDevice(deviceId, serialNumber, orgUUID, slug, 'NORMAL');
  if (orientationId) await asOwner(() => insertDeviceOrientation(deviceId, slug, orientationId));
  else VTBugsnag.notify('Device Orientation is undefined!');
  // Last, as it takes the pictures away from the screen, which could not save them a second time.
  await asOwner(() => saveOfflineModePhotosToDB(photosData, deviceId, slug));
  console.info('Saved Offline Mode Photos to DB');
  asOwner(() => keepPosition(deviceId, slug, dispatch)).catch((error: unknown) =>
    VTBugsnag.notify('The position of a sensor could not be kept', error),
  );
};
