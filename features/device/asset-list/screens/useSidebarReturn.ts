import { useEffect } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { eventAssetsOptionInSidebarPressed, nativeEventEmitter } from '@/core/config/events';

/** The "Assets" item of the sidebar leads to the top, however deep the list stands. */
export const useSidebarReturn = (isFocused: boolean, goToTop: () => void): void => {
  const latest = useLatestRef(goToTop);
  useEffect(() => {
    if (!isFocused) return;
    const hear = () => latest.current();
    nativeEventEmitter.addListener(eventAssetsOptionInSidebarPressed, hear);
    return () => nativeEventEmitter.removeListener(eventAssetsOptionInSidebarPressed, hear);
  }, [isFocused, latest]);
};
