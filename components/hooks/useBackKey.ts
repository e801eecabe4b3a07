import { useLayoutEffect } from 'react';
import { listenToBackKey } from '@/core/phone/backKey';
import { useLatestRef } from './useLatestRef';
import { useSafeIsFocused } from './useSafeIsFocused';

/** The phone's back key belongs to the screen that is seen, and to no other while it is. */
export const useBackKey = (goBack: () => void): void => useBackKeyOn('screen', true, goBack);

/** While something covers its screen, the key closes that, and the screen below never hears it. */
export const useBackKeyOfCover = (isOpen: boolean, close: () => void): void => useBackKeyOn('cover', isOpen, close);

const useBackKeyOn = (floor: 'screen' | 'cover', isThere: boolean, act: () => void): void => {
  const isListening = useSafeIsFocused(isThere);
  const latest = useLatestRef(act);
  // A screen that sleeps below others ends its layout effects only.
  useLayoutEffect(() => {
    if (!isListening) return;
    return listenToBackKey(() => {
      latest.current();
      return true;
    }, floor);
  }, [isListening, latest, floor]);
};
