// Puts the cloud's list of photos, oldest first, into their places.
import { maxAdditionalPhotoCount } from '@/core/config/constants';
import { getInitialPhotoData, type PhotoDetails, type PhotosData } from './photoSet';
import { mandatoryPhotoTypes, type PhotoType, type PhotoTypeWithIndex } from './photoTypes';
import type { DevicePhotoMeta } from './replaceRequest';

const toDetails = ({ get_object_url, name }: DevicePhotoMeta): PhotoDetails => ({
  fetchedImageUri: get_object_url,
  fetchedImageName: name,
});

/** The newest photo of a kind counts. `onPhotoToLoad` hears of every optional one that a screen will load. */
export const loadDownloadedPhotos = (
  list: readonly DevicePhotoMeta[],
  onPhotoToLoad?: (photo: PhotoTypeWithIndex, isLoading: true) => void,
): PhotosData => {
  const newestFirst = (type: PhotoType) => list.filter(({ view }) => view === type).toReversed();
  const photos = getInitialPhotoData();
  for (const type of mandatoryPhotoTypes) {
    const [newest] = newestFirst(type);
    if (newest) photos[type] = toDetails(newest);
  }
  const optional = newestFirst('additional_photo').slice(0, maxAdditionalPhotoCount).map(toDetails);
  optional.forEach((_, additionalPhotoIndex) =>
    onPhotoToLoad?.({ type: 'additional_photo', additionalPhotoIndex }, true),
  );
  return { ...photos, additional_photo: optional };
};
