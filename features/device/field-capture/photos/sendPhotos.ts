// Sends one sensor's waiting photos.
import { call } from 'typed-redux-saga';
import { isPassing } from '@/core/api/failures';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import {
  countStoredNames,
  getPhotosMetadata,
  getUploadDeletePhotoData,
  loadDBPhotosInPhotosData,
  loadDownloadedPhotos,
  type PhotosData,
  replacePhotos,
} from '@/features/device/photos/public';
import { updatePhotosStatus } from '@/framework/offline/photoUploads';
import { type UploadOfflinePhotosProps } from '@/framework/offline/photos';

export const keysOf = ({ dbPhotoTypeWithKey }: UploadOfflinePhotosProps): number[] =>
  Object.values(dbPhotoTypeWithKey).filter(key => key !== undefined);

/** Without the cloud's list nobody knows what the new photos replace. */
function* noteUnreadList(sensor: UploadOfflinePhotosProps, error: unknown) {
  console.warn('No photos of the cloud, skipping photo upload: ', describeError(error));
  if (isPassing(error)) return 'unjudged';
  yield* call(() => updatePhotosStatus(keysOf(sensor), 'METADATA_FETCH_FAILURE'));
  return 'recorded';
}

function* replaceIn(cloudPhotos: PhotosData, sensor: UploadOfflinePhotosProps) {
  const { slug, deviceId, deviceSerialNumber: serialNumber } = sensor;
  const photos = yield* call(loadDBPhotosInPhotosData, cloudPhotos, sensor);
  const uploadDeletePhotoData = getUploadDeletePhotoData(photos, { serialNumber, slug, deviceId });
  const found = new Set(uploadDeletePhotoData.uploads.map(({ dbPhotoKey }) => dbPhotoKey));
  const lost = keysOf(sensor).filter(key => !found.has(key));
  if (lost.length > 0) yield* call(() => updatePhotosStatus(lost, 'BLOB_FILE_NOT_FOUND'));
  const outcomes = yield* replacePhotos({ uploadDeletePhotoData, deviceId, slug, isFromDeviceSettings: false });
  return outcomes.includes('unjudged') ? 'unjudged' : 'recorded';
}

function* send(sensor: UploadOfflinePhotosProps) {
  yield* call(countStoredNames);
  let cloudPhotos: PhotosData;
  try {
    cloudPhotos = loadDownloadedPhotos((yield* call(getPhotosMetadata, sensor)).device_photos_meta);
  } catch (error) {
    return yield* noteUnreadList(sensor, error);
  }
  return yield* replaceIn(cloudPhotos, sensor);
}

/** "unrecorded": the phone couldn't note what became of them. No sensor stops the others. */
export function* sendPhotos(sensor: UploadOfflinePhotosProps) {
  try {
    return yield* send(sensor);
  } catch (error) {
    VTBugsnag.notify('The outcome of an upload of offline photos could not be noted', error);
    return 'unrecorded';
  }
}
