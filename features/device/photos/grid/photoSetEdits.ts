// What a press in the grid makes of the set.
import { arrayMoveElement } from '@/core/utils/lists';
import {
  cloudNamesOf,
  getCurrentPhotoDetails,
  type PhotoChange,
  photoChanges,
  type PhotosData,
  withPhoto,
} from '../photoSet';
import type { PhotoTypeWithIndex } from '../photoTypes';

/** What the cloud holds of it still has to go: the names wait behind the photos that are left. */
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
  const photoDetails = { toBeDeletedImageNames: cloudNamesOf(removed) };
  const additional_photo = [...photos.additional_photo];
  additional_photo[place] = photoDetails;
  arrayMoveElement(additional_photo, place, additional_photo.length - 1);
  return { photos: { ...photos, additional_photo }, change: { photoTypeWithIndex, photoDetails } };
};

/** What the cloud holds of it stands in its place again. */
export const withoutSavedPhoto = (photos: PhotosData, photoTypeWithIndex: PhotoTypeWithIndex): PhotosData => {
  const { fetchedImageName, fetchedImageUri } = getCurrentPhotoDetails(photos, photoTypeWithIndex) ?? {};
  const { type, additionalPhotoIndex } = photoTypeWithIndex;
  // The next optional photo is put behind those that are there: an empty place among them would take one of theirs.
  if (type === 'additional_photo' && !fetchedImageUri)
    return {
      ...photos,
      additional_photo: photos.additional_photo.filter((_, place) => place !== additionalPhotoIndex),
    };
  return withPhoto(photos, { photoTypeWithIndex, photoDetails: { fetchedImageName, fetchedImageUri } });
};

/** By its picture: other photos may have gone since it was sent. */
export const withUploadedPhoto = (photos: PhotosData, uri: string, fetchedImageName: string): PhotosData => {
  const change = photoChanges(photos).find(({ photoDetails }) => photoDetails.locallySelectedUri === uri);
  if (!change) return photos;
  const { dbPhotoKey: _key, dbPhotoType: _type, ...details } = change.photoDetails;
  const photoDetails = { ...details, fetchedImageName, dbPhotoStatus: 'COMPLETED' };
  return withPhoto(photos, { ...change, photoDetails });
};

export const withoutDeletedNames = (photos: PhotosData, names: readonly string[]): PhotosData =>
  photoChanges(photos).reduce<PhotosData>((set, { photoTypeWithIndex, photoDetails }) => {
    const toBeDeletedImageNames = photoDetails.toBeDeletedImageNames?.filter(name => !names.includes(name));
    if (toBeDeletedImageNames?.length === photoDetails.toBeDeletedImageNames?.length) return set;
    return withPhoto(set, { photoTypeWithIndex, photoDetails: { ...photoDetails, toBeDeletedImageNames } });
  }, photos);
