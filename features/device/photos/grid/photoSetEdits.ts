// What a press in the grid makes of the set.
import type { BlobUploadResult } from '../fileUpload/actions';
import { arrayMoveElement } from '@/core/utils/lists';
import {
  cloudNamesOf,
  getCurrentPhotoDetails,
  isImageEmpty,
  type PhotoChange,
  photoChanges,
  type PhotoDetails,
  type PhotosData,
  withPhoto,
} from '../photoSet';
import { mandatoryPhotoTypes, type PhotoTypeWithIndex } from '../photoTypes';

/**
 * Removes an optional photo. The names under which the cloud has it move to the end of the list, until they are deleted
 * there.
 */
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

/** Discards a photo that was saved on the phone. If the cloud has one for the same place, that one shows again. */
export const withoutSavedPhoto = (photos: PhotosData, photoTypeWithIndex: PhotoTypeWithIndex): PhotosData => {
  const { fetchedImageName, fetchedImageUri } = getCurrentPhotoDetails(photos, photoTypeWithIndex) ?? {};
  const { type, additionalPhotoIndex } = photoTypeWithIndex;
  // Optional photos must leave no gap: the next one is added behind the existing ones, and would overwrite the last.
  if (type === 'additional_photo' && !fetchedImageUri)
    return {
      ...photos,
      additional_photo: photos.additional_photo.filter((_, place) => place !== additionalPhotoIndex),
    };
  return withPhoto(photos, { photoTypeWithIndex, photoDetails: { fetchedImageName, fetchedImageUri } });
};

/**
 * Finds the photo by its picture, because its place may have changed since it was sent, or by the name under which it
 * was sent in vain: the queue sends the stored copy.
 */
export const isUploaded = ({ uri, replaces = [] }: Pick<BlobUploadResult, 'uri' | 'replaces'>, photo: PhotoDetails) =>
  photo.locallySelectedUri !== undefined &&
  (photo.locallySelectedUri === uri || replaces.some(name => name === photo.fetchedImageName));

export const withUploadedPhoto = (
  photos: PhotosData,
  answer: BlobUploadResult,
  fetchedImageName: string,
): PhotosData => {
  const change = photoChanges(photos).find(({ photoDetails }) => isUploaded(answer, photoDetails));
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

/** Chosen or removed by the user, perhaps still on its way to the cloud, and not stored yet. */
const isOwnChange = (details: PhotoDetails): boolean =>
  isImageEmpty(details)
    ? cloudNamesOf(details).length > 0
    : Boolean(details.locallySelectedUri && details.dbPhotoKey === undefined);

/** Photos that were read again, with the user's own changes over them. */
export const withOwnChanges = (read: PhotosData, shown: PhotosData): PhotosData => {
  const own = shown.additional_photo.filter(isOwnChange);
  const names = new Set(own.flatMap(cloudNamesOf));
  const rows = new Set(own.flatMap(({ dbPhotoType }) => dbPhotoType ?? []));
  const others = read.additional_photo.filter(
    details => !cloudNamesOf(details).some(name => names.has(name)) && !rows.has(details.dbPhotoType ?? ''),
  );
  const [removed, pictures] = [own.filter(isImageEmpty), own.filter(details => !isImageEmpty(details))];
  const mandatory = mandatoryPhotoTypes.filter(type => isOwnChange(shown[type])).map(type => [type, shown[type]]);
  return { ...read, ...Object.fromEntries(mandatory), additional_photo: [...others, ...pictures, ...removed] };
};
