import { useEffect } from 'react';
import { listenToBackKey } from '@/core/phone/backKey';
import { useLatestRef } from './useLatestRef';
import { useSafeIsFocused } from './useSafeIsFocused';

/** The phone's back key belongs to the screen that is seen, and to no other while it is. */
export const useBackKey = (goBack: () => void): void => {
  const isFocused = useSafeIsFocused();
  const latest = useLatestRef(goBack);
  useEffect(() => {
    if (!isFocused) return;
    return listenToBackKey(() => {
      latest.current();
      return true;
    });
  }, [isFocused, latest]);
};
