import { useEffect } from 'react';
import { useLatestRef } from './useLatestRef';
import { useSafeIsFocused } from './useSafeIsFocused';

/** Asks again, whenever the user comes back to the screen, for what could not be read before or may be old by now. */
export const useAskedAgain = (isWanted: boolean, ask: () => void): void => {
  const isFocused = useSafeIsFocused();
  const latest = useLatestRef({ isWanted, ask });
  useEffect(() => {
    if (isFocused && latest.current.isWanted) latest.current.ask();
  }, [isFocused, latest]);
};
