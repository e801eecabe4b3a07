// Keeps the sensors of the level on screen fresh: on the way to it, on return to the screen, when changes were missed for
// some seconds, and when the app comes back from the background.
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useReadAgain } from '@/components/hooks/useReadAgain';
import { selectFewMissedAt } from '@/core/channels/missedNews';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { DeviceAndGroupListActions, selectCurrentPath, selectLevelStatus } from '@/features/device/assets/public';
import { getFQDGPathArrayFromCurrentFQDGPath, getFQDGPathFromFQDGPathArray } from '@/core/records/groupPaths';

export const useLevelRefresh = (isFocused: boolean): void => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { slug } = useSlugContext();
  const path = useAppSelector(selectCurrentPath);
  const request = useLatestRef((isDebounced: boolean) => {
    const fqDGPath = getFQDGPathFromFQDGPathArray(getFQDGPathArrayFromCurrentFQDGPath(path));
    if (slug) dispatch(DeviceAndGroupListActions.getFQDGDeviceList({ slug, fqDGPath, isDebounced }));
  });

  useEffect(() => request.current(true), [path, request]);

  // Waits for one turn of the event loop: the load of the whole organisation starts at the same moment, and ends all
  // requests for a level that were made before it.
  useEffect(() => {
    if (!isFocused) return;
    const start = setTimeout(() => request.current(false));
    return () => clearTimeout(start);
  }, [isFocused, slug, request]);

  // An answer that is still awaited is as new as another one would be.
  const readAgain = () => {
    if (selectLevelStatus(store.getState()) !== 'PROGRESS') request.current(false);
  };
  useReadAgain(readAgain, isFocused, selectFewMissedAt);

  useEffect(() => {
    if (!isFocused || !slug) return;
    let last = String(AppState.currentState);
    const listener = AppState.addEventListener('change', next => {
      if (next === 'active' && last.includes('background')) request.current(false);
      last = next;
    });
    return () => listener.remove();
  }, [isFocused, slug, request]);
};
