import { useEffect } from 'react';
import { eventHideNoInternetOverlay, nativeEventEmitter } from '@/core/config/events';
import { usePreventOfflineOverlay } from './usePreventOfflineOverlay';

/** For a flow that starts from the offline overlay: it keeps the overlay away while open and lets it return afterwards. */
export const useFieldFlow = (): void => {
  usePreventOfflineOverlay();
  useEffect(() => () => nativeEventEmitter.emit(eventHideNoInternetOverlay), []);
};
