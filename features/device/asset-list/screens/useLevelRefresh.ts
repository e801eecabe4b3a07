// Keeps the sensors of the level on screen fresh: on the way to it, on return to the screen, and when the
// app comes back from the background.
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { DeviceAndGroupListActions, selectCurrentPath } from '@/features/device/assets/public';
import { getFQDGPathArrayFromCurrentFQDGPath, getFQDGPathFromFQDGPathArray } from '@/core/records/groupPaths';

export const useLevelRefresh = (isFocused: boolean): void => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const path = useAppSelector(selectCurrentPath);
  const request = useLatestRef((isDebounced: boolean) => {
    const fqDGPath = getFQDGPathFromFQDGPathArray(getFQDGPathArrayFromCurrentFQDGPath(path));
    if (slug) dispatch(DeviceAndGroupListActions.getFQDGDeviceList({ slug, fqDGPath, isDebounced }));
  });

  useEffect(() => request.current(true), [path, request]);

  // The load of the whole organisation starts in the same moment and ends every request for a level that was
  // made before it: this one comes after.
  useEffect(() => {
    if (!isFocused) return;
    const start = setTimeout(() => request.current(false));
    return () => clearTimeout(start);
  }, [isFocused, slug, request]);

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
