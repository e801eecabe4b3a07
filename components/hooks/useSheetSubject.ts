import { useEffect } from 'react';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { type RootState, useAppSelector } from '@/core/store';

/**
 * For what the app's own sheet holds: once this answers false, others have taken away what the sheet is about, and it
 * closes by itself. Dialogs have `isStillMeant` for that.
 */
export const useSheetSubject = (isStillMeant?: (state: RootState) => boolean): void => {
  const isGone = useAppSelector(state => isStillMeant?.(state) === false);
  useEffect(() => {
    if (isGone) bottomSheetRef.current?.hideBottomSheet();
  }, [isGone]);
};
