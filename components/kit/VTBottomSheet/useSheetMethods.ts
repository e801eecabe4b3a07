import type { BottomSheetMethods } from '@gorhom/bottom-sheet/lib/typescript/types';
import { type RefObject, useImperativeHandle, useRef } from 'react';
import type { SheetMethods } from './types';

/** Gives the owner's reference the sheet's operations and keeps what it says about being open true. */
export const useSheetMethods = (sheetRef: RefObject<SheetMethods | null>) => {
  const sheet = useRef<BottomSheetMethods>(null);
  const isOpen = useRef(false);
  useImperativeHandle(sheetRef, () => ({
    snapToIndex: index => sheet.current?.snapToIndex(index),
    expand: () => sheet.current?.expand(),
    close: () => sheet.current?.close(),
    forceClose: () => sheet.current?.forceClose(),
    get isBottomSheetOpen() {
      return isOpen.current;
    },
  }), []);
  const settle = (index: number) => {
    isOpen.current = index !== -1;
  };
  return { sheet, settle };
};
