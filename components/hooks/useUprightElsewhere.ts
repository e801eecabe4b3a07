import { useEffect } from 'react';
import { isTablet } from '@/components/theme/metrics';
import { DeviceOrientation, rotateLock } from '@/core/phone/orientation';
import { useLatestRef } from './useLatestRef';
import { useSafeNavigation } from './useSafeNavigation';

/** Tablets stay as the user holds them. */
const turnUpright = () => {
  if (!isTablet) rotateLock(DeviceOrientation.Portrait);
};

/**
 * For screens on which a phone may lie on its side: it is turned back when they close, and when a link or another screen
 * covers them, where nothing could turn it.
 */
export const useUprightElsewhere = (onCovered?: () => void): void => {
  const navigation = useSafeNavigation();
  const tell = useLatestRef(onCovered);
  useEffect(
    () =>
      navigation?.addListener('blur', () => {
        turnUpright();
        tell.current?.();
      }),
    [navigation, tell],
  );
  useEffect(() => turnUpright, []);
};
