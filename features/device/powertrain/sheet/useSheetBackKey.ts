import type { RefObject } from 'react';
import { bottomSheetRef, type SheetMethods } from '@/components/component';
import { useBackKey } from '@/components/hooks/useBackKey';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { useAppStore } from '@/core/store';
import { selectSettings } from '../selectors';
import { isSheetCloseable } from './choices';
import type { PowertrainBottomSheetTypes } from './control';

/** A sheet closes before the screen does, and not while what was chosen in it can't work. */
export const useSheetBackKey = (
  sheetRef: RefObject<SheetMethods | null>,
  shown: PowertrainBottomSheetTypes,
  leave: () => void,
): void => {
  const store = useAppStore();
  useBackKey(() => {
    const groups = bottomSheetRef.current;
    const sheet = sheetRef.current;
    if (groups?.state === 'opened') groups.getRef().current?.forceClose();
    else if (!sheet?.isBottomSheetOpen) leave();
    else if (isSheetCloseable(shown, selectSettings(store.getState()))) sheet.close();
    else VTHapticFeedback.error();
  });
};
