import { useCallback, useSyncExternalStore } from 'react';
import { useSafeNavigation } from './useSafeNavigation';

// Outside a navigator a component always counts as focused. One that doesn't care for now isn't drawn again when its
// screen is left or comes back.
export const useSafeIsFocused = (isAsked = true): boolean => {
  const navigation = useSafeNavigation();
  const follow = useCallback(
    (changed: () => void) => {
      const stops = [navigation?.addListener('focus', changed), navigation?.addListener('blur', changed)];
      return () => stops.forEach(stop => stop?.());
    },
    [navigation],
  );
  return useSyncExternalStore(follow, () => isAsked && (navigation?.isFocused() ?? true));
};
