// Sends one sensor's waiting photos.
import { call } from 'typed-redux-saga';
import { isPassing } from '@/core/api/failures';
import { oneTry } from '@/core/api/retry';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import {
  type ArrivedPhoto,
  countStoredNames,
  dBTypeToPhotoTypeWithIndex,
  getPhotosMetadata,
  getUploadDeletePhotoData,
  loadDBPhotosInPhotosData,
  loadDownloadedPhotos,
  type PhotosData,
  replacePhotos,
} from '@/features/device/photos/public';
import { getDeviceDetails } from '@/features/device/records/public';
import { unknownSerialNumber } from '@/framework/offline/devices';
import { updatePhotosStatus } from '@/framework/offline/photoUploads';
import { type UploadOfflinePhotosProps } from '@/framework/offline/photos';
import { tellLostPhotos } from './tellWaiting';

/**
 * Types without a key are left out, but a key of 0 would stay, as only undefined is filtered: { a:
 * 4, b: undefined } gives [4].
 */
export const keysOf = ({ dbPhotoTypeWithKey }: UploadOfflinePhotosProps): number[] =>
  Object.values(dbPhotoTypeWithKey).filter(key => key !== undefined);

/** Without the cloud's list nobody knows what the new photos replace. */
function* noteUnreadList(sensor: UploadOfflinePhotosProps, error: unknown) {
  console.warn('No photos of the cloud, skipping photo upload: ', describeError(error));
  // A passing failure leaves the stored statuses as they are. Any other failure is written to each
  // photo of the sensor that has a key.
  if (isPassing(error)) return 'unjudged';
  yield* call(() => updatePhotosStatus(keysOf(sensor), 'METADATA_FETCH_FAILURE'));
  return 'recorded';
}

/** Photos that were sent before, and still stand in the cloud beside those that they replace. */
const arrivedIn = (sensor: UploadOfflinePhotosProps): ArrivedPhoto[] =>
  Object.entries(sensor.dbPhotoTypeWithStatus)
    .filter(([, status]) => status === 'ARRIVED')
    .map(([dbType]) => ({
      view: dBTypeToPhotoTypeWithIndex(dbType).type,
      replaces: sensor.dbPhotoTypeWithPredecessors[dbType] ?? [],
      dbPhotoKey: sensor.dbPhotoTypeWithKey[dbType],
      replacesItsKind: true,
    }));

/** What was kept before anybody knew the sensor's unit is still named after it. */
function* findSerialNumber({ slug, deviceId, deviceSerialNumber }: UploadOfflinePhotosProps) {
  // The details are requested only when the stored number is the placeholder; otherwise no call is
  // made.
  if (deviceSerialNumber !== unknownSerialNumber) return deviceSerialNumber;
  try {
    return (yield* call(getDeviceDetails, { slug, deviceId })).serial_number;
  } catch (error) {
    console.warn('Photos go without the serial number of their sensor:', describeError(error));
    // A failed lookup doesn't hold up the photos: replaceIn goes on with undefined as the serial
    // number.
    return undefined;
  }
}

/**
 * Sorts the sensor's photos into those to upload, those that arrived earlier and those that are
 * lost, then hands the first two to replacePhotos and sums up its outcomes in one word.
 */
function* replaceIn(cloudPhotos: PhotosData, sensor: UploadOfflinePhotosProps) {
  const { slug, deviceId } = sensor;
  const serialNumber = yield* findSerialNumber(sensor);
  const arrived = arrivedIn(sensor);
  const photos = yield* call(loadDBPhotosInPhotosData, cloudPhotos, sensor);
  const uploadDeletePhotoData = getUploadDeletePhotoData(photos, { serialNumber, slug, deviceId });
  // A key that is neither among the uploads nor among the arrived has no photo to send. With keys
  // 4, 5 and 6, an upload for 4 and an arrived 5, the lost ones are [6].
  const found = new Set([...uploadDeletePhotoData.uploads, ...arrived].map(({ dbPhotoKey }) => dbPhotoKey));
  const lost = keysOf(sensor).filter(key => !found.has(key));
  // Written before the sending, so that the note stands even if replacePhotos throws.
  if (lost.length > 0) yield* call(() => updatePhotosStatus(lost, 'BLOB_FILE_NOT_FOUND'));
  const request = { uploadDeletePhotoData, arrived, deviceId, slug, isFromDeviceSettings: false };
  const outcomes = yield* replacePhotos(request);
  // A file can also turn out to be missing during the sending. Either way the user gets one
  // message for the sensor, however many photos are lost.
  if (lost.length > 0 || outcomes.includes('BLOB_FILE_NOT_FOUND')) yield* tellLostPhotos(sensor);
  // One open outcome is enough to make the whole sensor 'unjudged', even when the others were
  // settled.
  return outcomes.some(outcome => outcome === 'unjudged' || outcome === 'unremoved') ? 'unjudged' : 'recorded';
}

function* send(sensor: UploadOfflinePhotosProps) {
  yield* call(countStoredNames);
  let cloudPhotos: PhotosData;
  try {
    // Only the reading of the list is inside the try. What replaceIn throws is no matter of the
    // list and goes up to sendPhotos.
    cloudPhotos = loadDownloadedPhotos((yield* call(getPhotosMetadata, sensor, oneTry)).device_photos_meta);
  } catch (error) {
    return yield* noteUnreadList(sensor, error);
  }
  return yield* replaceIn(cloudPhotos, sensor);
}

/** "unrecorded": the phone couldn't note what became of them. No sensor stops the others. */
export function* sendPhotos(sensor: UploadOfflinePhotosProps) {
  try {
    // The delegation has to stay inside the try: a generator returned without yield* would run
    // outside it, and its errors would miss the catch.
    return yield* send(sensor);
  } catch (error) {
    VTBugsnag.notify('The outcome of an upload of offline photos could not be noted', error);
    return 'unrecorded';
  }
}
