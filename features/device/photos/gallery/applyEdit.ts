// Puts an edited picture in the place of the cloud's photo.
import type { Dispatch } from 'redux';
import { loadDownloadedPhotos } from '../cloudPhotos';
import { galleryIndexToPhotoTypeWithIndex } from '../galleryData';
import { handlePhotoDetailsChange } from '../handlePhotoDetailsChange';
import { getPhotosMetadata } from '../metadataFetch/photosMetadata';
import {
  getUpdatedPhotoDataAfterURIUpdate,
  type PhotosData,
  type UpdatePhotos,
  withNewestOfCloud,
  withPhoto,
} from '../photoSet';

interface EditedDevice {
  slug?: string;
  deviceId?: number | string;
  serialNumber?: string;
}

/** Fails when nothing was handed to the upload. The new picture is shown before the upload runs. */
export const onDevicePhotoEditDone = async (
  { uri, place }: { uri: string; place: number },
  photos: PhotosData,
  { slug, deviceId, serialNumber }: EditedDevice,
  updatePhotos: UpdatePhotos,
  dispatch: Dispatch,
): Promise<void> => {
  // Checked before the first request, so a failure here leaves the photos as they were. The serial
  // number may be absent.
  if (!slug || !deviceId) throw new Error('The sensor of the edited photo is not known');
  // The place counts the photos that the gallery showed, so it is resolved before the cloud's news
  // is merged in: a photo more or less would shift the count.
  const photoTypeWithIndex = galleryIndexToPhotoTypeWithIndex(place, photos);
  const { device_photos_meta: list } = await getPhotosMetadata({ slug, deviceId });
  const current = withNewestOfCloud(photos, loadDownloadedPhotos(list), photoTypeWithIndex);
  const { updatePhotoDetails } = getUpdatedPhotoDataAfterURIUpdate(current, photoTypeWithIndex, uri);
  if (!updatePhotoDetails) throw new Error('The edited photo has no place');
  // The photos may have changed during the request. Just this one photo is therefore put into the
  // latest set, instead of writing the older set back.
  updatePhotos(latest => withPhoto(latest, updatePhotoDetails));
  handlePhotoDetailsChange(updatePhotoDetails, { slug, deviceId, serialNumber }, dispatch, updatePhotos);
};
