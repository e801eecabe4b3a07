// The photos of one sensor as screens and workflows hold them: a record for each place, filled or not.
import { maxAdditionalPhotoCount } from '@/core/config/constants';
import { appEvent } from '@/core/config/events';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { type MandatoryPhotoType, mandatoryPhotoTypes, type PhotoTypeWithIndex } from './photoTypes';

export interface PhotoDetails {
  /** The cloud's photo. */
  fetchedImageUri?: string;
  fetchedImageName?: string;
  /** Taken or chosen on the phone and not uploaded yet. */
  locallySelectedUri?: string;
  /** Names of photos to delete in the cloud: once the new photo is there, or at once if there is none. */
  toBeDeletedImageNames?: readonly string[];
  /** The row that keeps a photo saved without network, and how far its upload has come. */
  dbPhotoKey?: number;
  dbPhotoType?: string;
  dbPhotoStatus?: string;
  dbPhotoRetryCount?: number;
}

export type PhotosData = Record<MandatoryPhotoType, PhotoDetails> & {
  /**
   * Optional photos in their order. Behind them stand entries of removed photos, which only hold the names to delete in
   * the cloud.
   */
  additional_photo: readonly PhotoDetails[];
};

/** Sent by the gallery with each change of a photo, so that the grid below it shows the same. */
export const eventUpdatePhotoFromGallery = appEvent<PhotosStep>('event.updatePhotoFromGallery');

export interface PhotoChange {
  photoTypeWithIndex: PhotoTypeWithIndex;
  photoDetails: PhotoDetails;
}

export type PhotosStep = (photos: PhotosData) => PhotosData;
/** Changes the newest set there is: several screens and answers of the cloud change the same one. */
export type UpdatePhotos = (step: PhotosStep) => void;

export const getInitialPhotoData = (): PhotosData => ({
  overall_machine: {},
  install: {},
  name_plate: {},
  additional_photo: [],
});

export const getHighestPriorityURI = (details: PhotoDetails | undefined): string | undefined =>
  details?.locallySelectedUri || details?.fetchedImageUri;

export const isImageEmpty = (details: PhotoDetails | undefined): boolean => !getHighestPriorityURI(details);

export const getCurrentPhotoDetails = (
  photos: PhotosData,
  { type, additionalPhotoIndex }: PhotoTypeWithIndex,
): PhotoDetails | undefined => {
  if (type !== 'additional_photo') return photos[type];
  return additionalPhotoIndex === undefined ? {} : photos.additional_photo[additionalPhotoIndex];
};

/** Every place in the order of the set, removed photos included. */
export const photoChanges = (photos: PhotosData): PhotoChange[] => [
  ...mandatoryPhotoTypes.map(type => ({ photoTypeWithIndex: { type }, photoDetails: photos[type] })),
  ...photos.additional_photo.map((photoDetails, additionalPhotoIndex) => ({
    photoTypeWithIndex: { type: 'additional_photo' as const, additionalPhotoIndex },
    photoDetails,
  })),
];

/** Counts the optional photos that have a picture, not the entries of removed ones. */
export const getAdditionalPhotoCount = ({ additional_photo }: PhotosData): number =>
  additional_photo.filter(details => !isImageEmpty(details)).length;

export const getNotSelectedMandatoryPhotoType = (photos: PhotosData): PhotoTypeWithIndex | undefined => {
  const type = mandatoryPhotoTypes.find(candidate => isImageEmpty(photos[candidate]));
  return type && { type };
};

/** Some photo was taken or chosen on this phone. */
export const isTaken = (photos: PhotosData): boolean =>
  photoChanges(photos).some(({ photoDetails }) => photoDetails.locallySelectedUri);

const isBeyondLimit = (place: number, { additional_photo }: PhotosData): boolean => {
  if (place < Math.max(maxAdditionalPhotoCount, additional_photo.length)) return false;
  VTBugsnag.notify(`Exceeded additional photo limit! ${place}`);
  return true;
};

/** A set with this photo in its place; an optional photo without one changes nothing. */
export const withPhoto = (photos: PhotosData, { photoTypeWithIndex, photoDetails }: PhotoChange): PhotosData => {
  const { type, additionalPhotoIndex: place } = photoTypeWithIndex;
  if (type !== 'additional_photo') return { ...photos, [type]: photoDetails };
  if (place === undefined || isBeyondLimit(place, photos)) return photos;
  const length = Math.max(photos.additional_photo.length, place + 1);
  const additional_photo = Array.from({ length }, (_, index) =>
    index === place ? photoDetails : (photos.additional_photo[index] ?? {}),
  );
  return { ...photos, additional_photo };
};

/**
 * All that the cloud may hold of a photo. Its optional photos have no places, only an order that each upload changes:
 * a photo is known there by its name and by nothing else.
 */
export const cloudNamesOf = (details: PhotoDetails | undefined): readonly string[] => {
  const { fetchedImageName, toBeDeletedImageNames = [] } = details ?? {};
  return [...new Set([...toBeDeletedImageNames, fetchedImageName])].filter(name => name !== undefined);
};

/** A new picture for a place. It replaces what the cloud holds of the one before. */
export const getUpdatedPhotoDataAfterURIUpdate = (
  photos: PhotosData,
  photoTypeWithIndex: PhotoTypeWithIndex,
  uri: string,
): { newPhotosData: PhotosData; updatePhotoDetails?: PhotoChange } => {
  const details = getCurrentPhotoDetails(photos, photoTypeWithIndex);
  const change = {
    photoTypeWithIndex,
    photoDetails: { ...details, locallySelectedUri: uri, toBeDeletedImageNames: cloudNamesOf(details) },
  };
  const newPhotosData = withPhoto(photos, change);
  return newPhotosData === photos ? { newPhotosData } : { newPhotosData, updatePhotoDetails: change };
};

/**
 * Somebody else may have replaced a mandatory photo meanwhile: the cloud's present photo is added to the names to
 * delete.
 */
export const withNewestOfCloud = (
  photos: PhotosData,
  cloudPhotos: PhotosData,
  photoTypeWithIndex: PhotoTypeWithIndex,
): PhotosData => {
  const { type } = photoTypeWithIndex;
  if (type === 'additional_photo') return photos;
  const toBeDeletedImageNames = [...cloudNamesOf(photos[type]), ...cloudNamesOf(cloudPhotos[type])];
  return withPhoto(photos, { photoTypeWithIndex, photoDetails: { ...photos[type], toBeDeletedImageNames } });
};

/**
 * Notes the name that a picture will have in the cloud. It is known before the upload, so a later change needn't wait
 * for that.
 */
export const withCloudName = (photos: PhotosData, uri: string, fetchedImageName: string): PhotosData => {
  const change = photoChanges(photos).find(({ photoDetails }) => photoDetails.locallySelectedUri === uri);
  return change ? withPhoto(photos, { ...change, photoDetails: { ...change.photoDetails, fetchedImageName } }) : photos;
};
