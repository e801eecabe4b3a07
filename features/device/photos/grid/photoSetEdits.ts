// What a press in the grid makes of the set.
import { arrayMoveElement } from '@/core/utils/lists';
import { getCurrentPhotoDetails, type PhotoChange, type PhotosData, withPhoto } from '../photoSet';
import type { PhotoTypeWithIndex } from '../photoTypes';

/** The cloud's photo still has to go: its name waits behind the photos that are left. */
export const removeAdditionalPhoto = (
  photos: PhotosData,
  photoTypeWithIndex: PhotoTypeWithIndex,
): { photos: PhotosData; change?: PhotoChange } => {
  const { additionalPhotoIndex: place = -1 } = photoTypeWithIndex;
  const removed = photos.additional_photo[place];
  if (!removed) {
    console.warn(`There is no optional photo ${place} to remove`);
    return { photos };
  }
  const photoDetails = { toBeDeletedImageName: removed.fetchedImageName };
  const additional_photo = [...photos.additional_photo];
  additional_photo[place] = photoDetails;
  arrayMoveElement(additional_photo, place, additional_photo.length - 1);
  return { photos: { ...photos, additional_photo }, change: { photoTypeWithIndex, photoDetails } };
};

/** The cloud's photo stands in its place again. */
export const withoutSavedPhoto = (photos: PhotosData, photoTypeWithIndex: PhotoTypeWithIndex): PhotosData => {
  const { fetchedImageName, fetchedImageUri } = getCurrentPhotoDetails(photos, photoTypeWithIndex) ?? {};
  return withPhoto(photos, { photoTypeWithIndex, photoDetails: { fetchedImageName, fetchedImageUri } });
};

export const withUploadedPhoto = (
  photos: PhotosData,
  photoTypeWithIndex: PhotoTypeWithIndex,
  fetchedImageName: string,
): PhotosData => {
  const details = getCurrentPhotoDetails(photos, photoTypeWithIndex);
  if (!details) return photos;
  const photoDetails = { ...details, fetchedImageName, dbPhotoStatus: 'COMPLETED' };
  return withPhoto(photos, { photoTypeWithIndex, photoDetails });
};

export const withoutDeletedNames = (photos: PhotosData, places: readonly PhotoTypeWithIndex[]): PhotosData =>
  places.reduce<PhotosData>((set, { type, additionalPhotoIndex = 0 }) => {
    const photoTypeWithIndex = { type, additionalPhotoIndex };
    const details = getCurrentPhotoDetails(set, photoTypeWithIndex);
    if (!details?.toBeDeletedImageName) return set;
    return withPhoto(set, { photoTypeWithIndex, photoDetails: { ...details, toBeDeletedImageName: undefined } });
  }, photos);
