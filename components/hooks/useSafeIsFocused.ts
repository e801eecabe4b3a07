import { useCallback, useSyncExternalStore } from 'react';
import { useSafeNavigation } from './useSafeNavigation';

// Outside a navigator a component always counts as focused.
export const useSafeIsFocused = (): boolean => {
  const navigation = useSafeNavigation();
  const follow = useCallback(
    (changed: () => void) => {
      const stops = [navigation?.addListener('focus', changed), navigation?.addListener('blur', changed)];
      return () => stops.forEach(stop => stop?.());
    },
    [navigation],
  );
  return useSyncExternalStore(follow, () => navigation?.isFocused() ?? true);
};
