import { useEffect, useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { DIALOG_LEFT_PHOTOS, dismissDialog } from '@/core/feedback/dialogs';
import { useAppDispatch } from '@/core/store';
import { newVisit, offerLeftVisit, type PhotosData } from '@/features/device/photos/public';

/** A job that learns its sensor at the end first offers the photos of one that never got there. */
export const useVisit = (isVisit: boolean, takePhotos: (photos: PhotosData) => void) => {
  const dispatch = useAppDispatch();
  const [visit, setVisit] = useState(newVisit);
  const [isReady, setIsReady] = useState(!isVisit);
  const latest = useLatestRef(takePhotos);
  useEffect(() => {
    if (!isVisit) return undefined;
    let isOpen = true;
    void offerLeftVisit(dispatch).then(left => {
      if (!isOpen) return;
      if (left) {
        setVisit(left);
        latest.current(left.photosData);
      }
      setIsReady(true);
    });
    return () => {
      isOpen = false;
      dispatch(dismissDialog({ id: DIALOG_LEFT_PHOTOS }));
    };
  }, [isVisit, dispatch, latest]);
  return { visit: isVisit ? visit : undefined, isReady };
};
