/*
 * Types what the gallery route takes: the photos and the selected place.
 */
import type { PhotosData } from './photoSet';
import type { PhotoTypeWithIndex } from './photoTypes';

export type DevicePhotosRoutes = {
  DevicePhotoGallery: { photosData: PhotosData; selectedPhotoTypeWithIndex: PhotoTypeWithIndex };
};
