// Follows which photos the tiles still load.
import { useRef, useState } from 'react';
import { getInitialPhotoLoadingStatus, isAllPhotosLoaded, type PhotoLoadingStatus, withLoading } from '../photoLoading';
import type { PhotoTypeWithIndex } from '../photoTypes';

export const usePhotoLoading = (setAllPhotosLoaded: (areLoaded: boolean) => void) => {
  const [status, setStatus] = useState<PhotoLoadingStatus>();
  // Several tiles report before the next drawing.
  const latest = useRef<PhotoLoadingStatus>(undefined);

  const setAll = (next: PhotoLoadingStatus) => {
    latest.current = next;
    setStatus(next);
    setAllPhotosLoaded(isAllPhotosLoaded(next));
  };
  const setPhotoLoadStatus = (place: PhotoTypeWithIndex, isLoading: boolean) =>
    setAll(withLoading(latest.current ?? getInitialPhotoLoadingStatus(), place, isLoading));
  return { status, setAll, setPhotoLoadStatus };
};

export type PhotoLoading = ReturnType<typeof usePhotoLoading>;
