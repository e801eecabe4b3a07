// When the overlay covers the app: offline, not sent away by the user, and no field flow open.
import { useEffect, useState } from 'react';
import { useInternetStatus } from '@/components/hooks/useInternetStatus';
import { eventDisableOfflineModeOverlay, eventHideNoInternetOverlay, nativeEventEmitter } from '@/core/config/events';

export const useNoInternetOverlay = () => {
  const internet = useInternetStatus();
  const [isHidden, setIsInternetViewHidden] = useState<boolean | undefined>();
  const [isSuppressed, setIsSuppressed] = useState(false);

  const [lastInternet, setLastInternet] = useState(internet);
  if (internet !== lastInternet) {
    setLastInternet(internet);
    if (internet === 'offline') setIsInternetViewHidden(false);
  }

  useEffect(() => {
    // A field flow that closes brings the overlay back, should the network still be away.
    nativeEventEmitter.addListener(eventHideNoInternetOverlay, () => setIsInternetViewHidden(false));
    nativeEventEmitter.addListener(eventDisableOfflineModeOverlay, setIsSuppressed);
    return () => {
      nativeEventEmitter.removeAllListeners(eventHideNoInternetOverlay);
      nativeEventEmitter.removeAllListeners(eventDisableOfflineModeOverlay);
    };
  }, []);

  return { isShown: !isSuppressed && internet === 'offline' && isHidden === false, setIsInternetViewHidden };
};
