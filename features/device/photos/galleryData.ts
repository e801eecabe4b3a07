// A sensor's photos as the gallery takes them: those that are there, one after another.
import type { GalleryImageEntry } from '@/components/kit/VTImageGallery/VTImageGallery';
import { getHighestPriorityURI, isImageEmpty, photoChanges, type PhotosData } from './photoSet';
import { devicePhotoTextMap, photoTypeToDBType, type PhotoTypeWithIndex } from './photoTypes';

/**
 * Both functions below count along this list, so their indexes agree. With a first photo, an empty
 * place and a third photo, gallery index 1 means the third.
 */
const shownPhotos = (photos: PhotosData) =>
  photoChanges(photos).filter(({ photoDetails }) => !isImageEmpty(photoDetails));

export const getPhotoGalleryData = (
  photos: PhotosData,
  selected: PhotoTypeWithIndex,
): { initialIndex: number; imagesData: GalleryImageEntry[] } => {
  const shown = shownPhotos(photos);
  // Places are compared by their database type, since the selected one may be another object with
  // the same content.
  const place = shown.findIndex(
    ({ photoTypeWithIndex }) => photoTypeToDBType(photoTypeWithIndex) === photoTypeToDBType(selected),
  );
  const imagesData = shown.map(({ photoTypeWithIndex, photoDetails }) => ({
    uri: getHighestPriorityURI(photoDetails)!,
    title: devicePhotoTextMap[photoTypeWithIndex.type],
    downloadFileName: photoDetails.fetchedImageName || `${Math.floor(Date.now() / 1000)}.jpeg`,
  }));
  // A selected photo that isn't shown gives -1, which becomes 0: the gallery opens at its first
  // picture.
  return { initialIndex: Math.max(0, place), imagesData };
};

export const galleryIndexToPhotoTypeWithIndex = (place: number, photos: PhotosData): PhotoTypeWithIndex => {
  const photo = shownPhotos(photos)[place];
  // Also reached when the photos passed in are fewer than those the index was counted on.
  if (!photo) throw new Error('Gallery index to photo type error: Index out of bounds');
  return photo.photoTypeWithIndex;
};
