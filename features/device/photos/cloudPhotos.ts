// Puts the cloud's list of photos, oldest first, into their places.
import { maxAdditionalPhotoCount } from '@/core/config/constants';
import { getInitialPhotoData, type PhotoDetails, type PhotosData } from './photoSet';
import { mandatoryPhotoTypes, type PhotoType } from './photoTypes';
import type { DevicePhotoMeta } from './replaceRequest';

const toDetails = ({ get_object_url, name }: DevicePhotoMeta): PhotoDetails => ({
  fetchedImageUri: get_object_url,
  fetchedImageName: name,
});

/** The newest photo of a kind counts. */
export const loadDownloadedPhotos = (list: readonly DevicePhotoMeta[]): PhotosData => {
  // The list comes oldest first, so reversing puts the newest in front. `toReversed` returns a new
  // array.
  const newestFirst = (type: PhotoType) => list.filter(({ view }) => view === type).toReversed();
  const photos = getInitialPhotoData();
  for (const type of mandatoryPhotoTypes) {
    // Undefined when the cloud has no photo of this kind; its place then keeps the initial value.
    const [newest] = newestFirst(type);
    if (newest) photos[type] = toDetails(newest);
  }
  // Cut after reversing, so the oldest are dropped: with a limit of 2, photos a, b, c leave c and
  // b.
  const additional_photo = newestFirst('additional_photo').slice(0, maxAdditionalPhotoCount).map(toDetails);
  return { ...photos, additional_photo };
};
