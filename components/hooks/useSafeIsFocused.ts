import { useCallback, useSyncExternalStore } from 'react';
import { useSafeNavigation } from './useSafeNavigation';

interface Place {
  addListener: (type: 'focus' | 'blur', changed: () => void) => () => void;
  isFocused: () => boolean;
}

export const useIsFocusedIn = (place: Place | null, isAsked: boolean): boolean => {
  const follow = useCallback(
    (changed: () => void) => {
      const stops = [place?.addListener('focus', changed), place?.addListener('blur', changed)];
      return () => stops.forEach(stop => stop?.());
    },
    [place],
  );
  return useSyncExternalStore(follow, () => isAsked && (place?.isFocused() ?? true));
};

// Outside a navigator a component always counts as focused. One that doesn't care for now isn't drawn again when its
// screen is left or comes back.
export const useSafeIsFocused = (isAsked = true): boolean => useIsFocusedIn(useSafeNavigation(), isAsked);
