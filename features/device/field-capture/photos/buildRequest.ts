// Which of the cloud's photos a sensor's waiting ones replace.
import {
  type DevicePhotoMeta,
  getCurrentPhotoDetails,
  getUploadDeletePhotoData,
  loadDBPhotosInPhotosData,
  loadDownloadedPhotos,
  type PhotosData,
  dBTypeToPhotoTypeWithIndex,
  type UploadDeletePhotoData,
  withPhoto,
} from '@/features/device/photos/public';
import type { UploadOfflinePhotosProps } from '@/framework/offline/photos';

/**
 * Optional photos have no name in the cloud, only an order, which an interrupted upload has changed.
 * A further try therefore replaces nothing but what the last one may have left.
 */
const spareOthers = (
  photos: PhotosData,
  { dbPhotoTypeWithAttemptedName }: UploadOfflinePhotosProps,
  cloudPhotos: readonly DevicePhotoMeta[],
): PhotosData =>
  Object.entries(dbPhotoTypeWithAttemptedName).reduce<PhotosData>((set, [dbType, attempted]) => {
    const photoTypeWithIndex = dBTypeToPhotoTypeWithIndex(dbType);
    const details = getCurrentPhotoDetails(set, photoTypeWithIndex);
    if (!attempted || !details || photoTypeWithIndex.type !== 'additional_photo') return set;
    const toBeDeletedImageName = cloudPhotos.some(({ name }) => name === attempted) ? attempted : undefined;
    return withPhoto(set, { photoTypeWithIndex, photoDetails: { ...details, toBeDeletedImageName } });
  }, photos);

export const buildRequest = async (
  sensor: UploadOfflinePhotosProps,
  cloudPhotos: readonly DevicePhotoMeta[],
): Promise<UploadDeletePhotoData> => {
  const { slug, deviceId, deviceSerialNumber: serialNumber, dbPhotoTypeWithURI } = sensor;
  const photos = await loadDBPhotosInPhotosData(loadDownloadedPhotos(cloudPhotos), { dbPhotoTypeWithURI });
  return getUploadDeletePhotoData(spareOthers(photos, sensor, cloudPhotos), { serialNumber, slug, deviceId });
};
