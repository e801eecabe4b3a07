import { useEffect } from 'react';
import { useLatestRef } from './useLatestRef';
import { useSafeIsFocused } from './useSafeIsFocused';

/** Asks again, whenever the user comes back to the screen, for what could not be read before. */
export const useAskedAgain = (hasFailed: boolean, ask: () => void): void => {
  const isFocused = useSafeIsFocused();
  const latest = useLatestRef({ hasFailed, ask });
  useEffect(() => {
    if (isFocused && latest.current.hasFailed) latest.current.ask();
  }, [isFocused, latest]);
};
