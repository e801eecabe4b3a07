// Keeps a screen open while its sensor is at work: header, back key and the swipe of iOS.
import { useCallback, useEffect, useRef } from 'react';
import { useBackKey } from '@/components/hooks/useBackKey';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { readPhoneSystem } from '@/core/phone/phoneSystem';

interface GuardedNavigation {
  goBack: () => void;
  addListener: (event: 'beforeRemove', listener: (event: { preventDefault: () => void }) => void) => () => void;
}

/** `isBusy` is asked at the moment somebody wants to leave. */
export const useLeaveGuard = (navigation: GuardedNavigation, isBusy: boolean) => {
  const latest = useLatestRef(isBusy);
  const removal = useRef<() => void>(undefined);
  const removeGuard = useCallback(() => removal.current?.(), []);
  useEffect(() => {
    if (readPhoneSystem().os !== 'ios') return;
    removal.current = navigation.addListener('beforeRemove', event => {
      if (latest.current) event.preventDefault();
    });
    return removeGuard;
  }, [navigation, latest, removeGuard]);
  useBackKey(() => {
    if (!latest.current) navigation.goBack();
  });
  /** For a screen that leaves by itself. */
  const leave = useCallback(() => {
    removeGuard();
    navigation.goBack();
  }, [navigation, removeGuard]);
  return { leave, removeGuard };
};
