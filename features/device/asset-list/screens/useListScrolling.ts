// Where the list scrolls by itself.
import type { FlashListRef } from '@shopify/flash-list';
import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { Platform } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useAppSelector } from '@/core/store';
import { letGoOfPull, safeScrollTo } from '@/core/utils/scroll';
import {
  selectAssetListStatus,
  selectAssetView,
  selectCurrentPath,
  selectSelectedAssets,
  type AssetListNode,
} from '@/features/device/assets/public';

export const useListScrolling = (isMoving: boolean) => {
  const list = useRef<FlashListRef<AssetListNode>>(null);
  const scrollToTop = useCallback(() => safeScrollTo(list, { toTop: true, atOnce: true }), []);

  const path = useAppSelector(selectCurrentPath);
  const shownPath = useRef(path);
  // Also runs when the screen wakes after another lay on it: whoever comes back finds the place that was left.
  useLayoutEffect(() => {
    if (shownPath.current === path) return;
    shownPath.current = path;
    scrollToTop();
  }, [scrollToTop, path]);

  const isRefreshing = useAppSelector(state => selectAssetListStatus(state) === 'REFRESHING');
  useEffect(() => {
    if (Platform.OS === 'ios' && !isRefreshing) letGoOfPull(list);
  }, [isRefreshing]);

  // Scrolls once to the asset that is to be moved. After that the list scrolls as usual while the user looks for a
  // place.
  const latest = useLatestRef({
    rows: useAppSelector(selectAssetView),
    selectedId: useAppSelector(state => selectSelectedAssets(state)[0]?.id),
  });
  useEffect(() => {
    if (!isMoving) return;
    const { rows, selectedId } = latest.current;
    const index = rows.findIndex(({ id }) => id === selectedId);
    if (index >= 0) safeScrollTo(list, { toOffset: index });
  }, [isMoving, latest]);

  return { list, scrollToTop };
};
