import type { BottomSheetMethods } from '@gorhom/bottom-sheet/lib/typescript/types';
import { type RefObject, useEffect, useImperativeHandle, useRef } from 'react';
import { Keyboard } from 'react-native';
import type { SheetMethods } from './types';

const askAgainMs = 50;

/** Gives the owner the sheet's methods, and knows at any moment whether the sheet is open. */
export const useSheetMethods = (sheetRef: RefObject<SheetMethods | null>) => {
  const sheet = useRef<BottomSheetMethods>(null);
  const isOpen = useRef(false);
  const isDown = useRef(true);
  const goesUp = useRef(false);
  const asking = useRef<ReturnType<typeof setInterval>>(undefined);
  const stopAsking = () => clearInterval(asking.current);
  useEffect(() => stopAsking, []);

  useImperativeHandle(sheetRef, () => {
    // On a busy phone the library has not measured the new content yet, and forgets what it was asked.
    const rise = (ask: () => void) => {
      // The keyboard of the screen below would cover it.
      if (isDown.current) Keyboard.dismiss();
      isDown.current = false;
      stopAsking();
      if (!goesUp.current) asking.current = setInterval(ask, askAgainMs);
      ask();
    };
    return {
      snapToIndex: index => rise(() => sheet.current?.snapToIndex(index)),
      expand: () => rise(() => sheet.current?.expand()),
      close: () => {
        stopAsking();
        sheet.current?.close();
      },
      // Only for a sheet that isn't closed: the library would wait for a slide that never begins, and refuse to open
      // again.
      forceClose: () => {
        stopAsking();
        if (!isDown.current) sheet.current?.forceClose();
      },
      get isBottomSheetOpen() {
        return isOpen.current;
      },
    };
  }, []);

  const settle = (index: number) => {
    isOpen.current = index !== -1;
    isDown.current = index === -1;
    goesUp.current = index !== -1;
  };
  const slide = (target: number) => {
    goesUp.current = target !== -1;
    if (goesUp.current) stopAsking();
  };
  return { sheet, settle, slide };
};
