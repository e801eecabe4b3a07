// Which photos a screen still waits for.
import { mandatoryPhotoTypes, type MandatoryPhotoType, type PhotoTypeWithIndex } from './photoTypes';

export type PhotoLoadingStatus = Record<MandatoryPhotoType, boolean> & { additional_photo: readonly boolean[] };

const all = (isLoading: boolean): PhotoLoadingStatus => ({
  overall_machine: isLoading,
  install: isLoading,
  name_plate: isLoading,
  additional_photo: [],
});

export const getInitialPhotoLoadingStatus = () => all(true);
export const getAllPhotoLoadedStatus = () => all(false);

export const isAllPhotosLoaded = (status: PhotoLoadingStatus): boolean =>
  !mandatoryPhotoTypes.some(type => status[type]) && !status.additional_photo.some(Boolean);

export const getCurrentPhotoLoadingStatus = (
  status: PhotoLoadingStatus | undefined,
  { type, additionalPhotoIndex }: PhotoTypeWithIndex,
): boolean => {
  if (!status) return true;
  if (type !== 'additional_photo') return status[type];
  return additionalPhotoIndex !== undefined && status.additional_photo[additionalPhotoIndex] === true;
};

export const withLoading = (
  status: PhotoLoadingStatus,
  { type, additionalPhotoIndex }: PhotoTypeWithIndex,
  isLoading: boolean,
): PhotoLoadingStatus => {
  if (type !== 'additional_photo') return { ...status, [type]: isLoading };
  if (additionalPhotoIndex === undefined) return status;
  const additional_photo = [...status.additional_photo];
  additional_photo[additionalPhotoIndex] = isLoading;
  return { ...status, additional_photo };
};
