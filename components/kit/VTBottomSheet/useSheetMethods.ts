import type { BottomSheetMethods } from '@gorhom/bottom-sheet/lib/typescript/types';
import { type RefObject, useCallback, useEffect, useImperativeHandle, useRef } from 'react';
import { Keyboard } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { ignoreSecondPress } from '@/components/kit/VTModal/secondPress';
import type { SheetMethods } from './types';

const askAgainMs = 50;
const mostQuestions = 100;

/**
 * Gives the owner the sheet's methods, and knows at any moment where the sheet is. `tell` hears each place where it comes
 * to rest.
 */
export const useSheetMethods = (sheetRef: RefObject<SheetMethods | null>, tell: (index: number) => void) => {
  const sheet = useRef<BottomSheetMethods>(null);
  const isOpen = useRef(false);
  const isDown = useRef(true);
  const goesUp = useRef(false);
  const isWanted = useRef(false);
  const asking = useRef<ReturnType<typeof setInterval>>(undefined);
  const latestTell = useLatestRef(tell);

  const stopAsking = useCallback(() => {
    clearInterval(asking.current);
    asking.current = undefined;
  }, []);
  useEffect(() => stopAsking, [stopAsking]);

  const settle = (index: number) => {
    // The end of an earlier way down, while the sheet is to rise again.
    if (index === -1 && asking.current) return;
    isOpen.current = index !== -1;
    isDown.current = index === -1;
    goesUp.current = index !== -1;
    latestTell.current(index);
  };

  const rise = (ask: () => void) => {
    if (isDown.current) {
      // The keyboard of the screen below would cover it.
      Keyboard.dismiss();
      ignoreSecondPress();
    }
    isWanted.current = true;
    stopAsking();
    // On a busy phone the library has not measured the new content yet, and forgets what it was asked.
    let questions = 0;
    if (!goesUp.current)
      asking.current = setInterval(() => ((questions += 1) < mostQuestions ? ask() : stopAsking()), askAgainMs);
    ask();
  };

  const sink = (how: 'close' | 'forceClose') => {
    const wasAsked = asking.current !== undefined;
    isWanted.current = false;
    goesUp.current = false;
    stopAsking();
    // Its rows slide down under the finger that has chosen one.
    if (!isDown.current) ignoreSecondPress();
    // Forced to close where it lies, the library would wait for a slide that never begins, and refuse to open again.
    if (!isDown.current) sheet.current?.[how]();
    else if (wasAsked) settle(-1);
  };

  const slide = (target: number) => {
    goesUp.current = target !== -1;
    if (!goesUp.current) return;
    isDown.current = false;
    stopAsking();
    if (!isWanted.current) sheet.current?.close();
  };

  /** The library says only this of a sheet that is left before it has come to rest. */
  const end = () => {
    if (!isDown.current) settle(-1);
  };

  const latest = useLatestRef({ rise, sink });
  useImperativeHandle(
    sheetRef,
    () => ({
      snapToIndex: index => latest.current.rise(() => sheet.current?.snapToIndex(index)),
      expand: () => latest.current.rise(() => sheet.current?.expand()),
      close: () => latest.current.sink('close'),
      forceClose: () => latest.current.sink('forceClose'),
      get isBottomSheetOpen() {
        return isOpen.current;
      },
    }),
    [latest],
  );
  return { sheet, settle, slide, end, stopAsking };
};
