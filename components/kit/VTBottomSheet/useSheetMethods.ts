import type { BottomSheetMethods } from '@gorhom/bottom-sheet/lib/typescript/types';
import { type RefObject, useImperativeHandle, useRef } from 'react';
import type { SheetMethods } from './types';

/** Gives the owner's reference the sheet's operations and keeps what it says about being open true. */
export const useSheetMethods = (sheetRef: RefObject<SheetMethods | null>) => {
  const sheet = useRef<BottomSheetMethods>(null);
  const isOpen = useRef(false);
  const isDown = useRef(true);
  useImperativeHandle(sheetRef, () => ({
    snapToIndex: index => {
      isDown.current = false;
      sheet.current?.snapToIndex(index);
    },
    expand: () => {
      isDown.current = false;
      sheet.current?.expand();
    },
    close: () => sheet.current?.close(),
    // The library waits for the end of a slide that never begins when the sheet lies down, and then opens no more.
    forceClose: () => {
      if (!isDown.current) sheet.current?.forceClose();
    },
    get isBottomSheetOpen() {
      return isOpen.current;
    },
  }), []);
  const settle = (index: number) => {
    isOpen.current = index !== -1;
    isDown.current = index === -1;
  };
  return { sheet, settle };
};
