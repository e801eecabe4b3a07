// Which of the cloud's photos a sensor's waiting ones replace.
import {
  type DevicePhotoMeta,
  getUploadDeletePhotoData,
  loadDBPhotosInPhotosData,
  loadDownloadedPhotos,
  type PhotoDeletion,
  photoTypeToDBType,
  type UploadDeletePhotoData,
} from '@/features/device/photos/public';
import type { UploadOfflinePhotosProps } from '@/framework/offline/photos';

/**
 * What an earlier try sent may have arrived, or arrive yet, without the phone knowing: it goes once the photo is there.
 * Optional photos have no name in the cloud, only an order, which that try has changed: a further one spares the rest.
 */
const deletionsFor = (
  { uploads, deletions }: UploadDeletePhotoData,
  { dbPhotoTypeWithAttemptedNames: attempted }: UploadOfflinePhotosProps,
): PhotoDeletion[] => {
  const namesOf = ({ photoTypeWithIndex }: Pick<PhotoDeletion, 'photoTypeWithIndex'>) =>
    attempted[photoTypeToDBType(photoTypeWithIndex)] ?? [];
  const ownTries = uploads.flatMap(upload =>
    namesOf(upload).map(name => ({ photoTypeWithIndex: upload.photoTypeWithIndex, name })),
  );
  const others = deletions.filter(deletion => {
    const isRetriedOptional = deletion.photoTypeWithIndex.type === 'additional_photo' && namesOf(deletion).length > 0;
    return !isRetriedOptional && !namesOf(deletion).includes(deletion.name);
  });
  return [...others, ...ownTries];
};

export const buildRequest = async (
  sensor: UploadOfflinePhotosProps,
  cloudPhotos: readonly DevicePhotoMeta[],
): Promise<UploadDeletePhotoData> => {
  const { slug, deviceId, deviceSerialNumber: serialNumber, dbPhotoTypeWithURI } = sensor;
  const photos = await loadDBPhotosInPhotosData(loadDownloadedPhotos(cloudPhotos), { dbPhotoTypeWithURI });
  const request = getUploadDeletePhotoData(photos, { serialNumber, slug, deviceId });
  return { ...request, deletions: deletionsFor(request, sensor) };
};
