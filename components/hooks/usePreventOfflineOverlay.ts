import { useEffect } from 'react';
import { eventDisableOfflineModeOverlay, nativeEventEmitter } from '@/core/config/events';

// For field screens that must stay usable without network.
export const usePreventOfflineOverlay = (): void => {
  useEffect(() => {
    nativeEventEmitter.emit(eventDisableOfflineModeOverlay, true);
    return () => nativeEventEmitter.emit(eventDisableOfflineModeOverlay, false);
  }, []);
};
