// When the page of an analysis chart can be told things.
import { useCallback, useEffect, useRef, useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';

/** The page never says that it is ready: it is given this long after its load. */
export const settleMs = 100;

/**
 * Phones short of memory end pages and open them again, empty. So each load begins with `false`, and whoever follows
 * the flag tells the page everything anew.
 */
export const usePageLoad = (onReady: () => void) => {
  const [isLoaded, setLoaded] = useState(false);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latest = useLatestRef(onReady);
  useEffect(() => () => clearTimeout(settling.current), []);
  const onLoadStart = useCallback(() => {
    clearTimeout(settling.current);
    setLoaded(false);
  }, []);
  const onLoadEnd = useCallback(() => {
    clearTimeout(settling.current);
    settling.current = setTimeout(() => {
      latest.current();
      setLoaded(true);
    }, settleMs);
  }, [latest]);
  return { isLoaded, onLoadStart, onLoadEnd };
};
