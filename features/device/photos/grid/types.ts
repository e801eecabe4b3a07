import type { Dispatch, SetStateAction } from 'react';
import type { AppNavigation } from '@/core/navigation';
import type { PhotoChange, PhotoDetails, PhotosData } from '../photoSet';
import type { PhotoTypeWithIndex } from '../photoTypes';

/** The set belongs to the screen around the grid. */
export interface PhotoGridViewProps {
  /** Of the dialog in which a picture is chosen. */
  title: string;
  /** Reads the cloud's photos and those saved on the phone first. */
  isFetchPhotoRequired: boolean;
  deviceId?: number | string;
  navigation: AppNavigation;
  photosData: PhotosData;
  updatePhotosData: Dispatch<SetStateAction<PhotosData>>;
  allPhotosLoaded: boolean;
  setAllPhotosLoaded: (areLoaded: boolean) => void;
  /** Hears whether the user is choosing or taking a photo right now. */
  setIsTakingPhoto?: (isTaking: boolean) => void;
  isInDeviceSettings?: boolean;
  /** Settings only: opens the gallery. */
  onPhotoView?: (place: PhotoTypeWithIndex, details: PhotoDetails) => void;
  /** Settings only: hears of each change, to upload it at once. */
  onPhotoDetailsChange?: (change: PhotoChange) => void;
  /** Photos are taken without network, where rights can't be read. */
  isOfflinePhotoSync?: boolean;
}
