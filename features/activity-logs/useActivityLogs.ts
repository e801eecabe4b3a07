// Which logs the list asks for, and when. The organisation's list and a device's tab share one slice
// and both stay mounted: only the one that the user looks at asks for anything.
import { useCallback, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useDebouncedEffect } from '@/components/hooks/useDebouncedEffect';
import { useRefState } from '@/components/hooks/useRefState';
import { useReadAgain } from '@/components/hooks/useReadAgain';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { getYesterdayFrom } from '@/core/utils/dates';
import { ActivityLogsActions } from './logs';
import { isLastPage, logQuery, type LogsOfResource, type SortOrder } from './logQuery';
import { selectActivityLogs } from './selectors';
import type { ActivityLogPage } from './types';

const lastDay = () => {
  const end = new Date();
  return { start: getYesterdayFrom(end), end };
};

export const useActivityLogs = ({ resourceType, resourceId }: LogsOfResource) => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { slug } = useSlugContext();
  const isFocused = useSafeIsFocused();
  const { status, activityLogsData } = useAppSelector(selectActivityLogs);
  const [range, setRange, latestRange] = useRefState(lastDay());
  const [order, setOrder, latestOrder] = useRefState<SortOrder>('desc');
  const [isRangeChosen, setIsRangeChosen] = useState(false);
  const [isRefreshing, setIsRefreshing] = useState(true);
  /**
   * The entries on screen when the next page was asked for. While they stay the same, that page is still on its way.
   */
  const [continuedLogs, setContinuedLogs] = useState<ActivityLogPage['results']>();

  const fetchPage = useCallback(
    (page: number) => {
      const query = logQuery({
        slug: slug ?? '',
        page,
        order: latestOrder.current,
        range: latestRange.current,
        resourceType,
        resourceId,
      });
      dispatch(ActivityLogsActions.fetchActivityLogs(query));
    },
    [dispatch, slug, resourceType, resourceId, latestOrder, latestRange],
  );

  /** An emptied slice makes the focused list ask for its first page. */
  const startOver = useCallback(() => void dispatch(ActivityLogsActions.resetActivityLogs()), [dispatch]);

  useEffect(() => {
    if (!isFocused) return;
    setRange(lastDay());
    return () => Keyboard.dismiss();
  }, [isFocused, setRange]);

  useEffect(() => {
    if (!isFocused) return;
    startOver();
    return startOver;
  }, [isFocused, slug, resourceType, resourceId, startOver]);

  useEffect(() => {
    if (isFocused && slug && status === 'INIT') fetchPage(1);
  }, [isFocused, slug, status, fetchPage]);

  const readAgain = () => {
    // "INIT" means that the list was emptied: the effect above reads it anyway.
    if (!slug || selectActivityLogs(store.getState()).status === 'INIT') return;
    if (!isRangeChosen) setRange(lastDay());
    setContinuedLogs(undefined);
    fetchPage(1);
  };
  useReadAgain(readAgain, isFocused);

  useDebouncedEffect(() => setIsRefreshing(status === 'INIT' || status === 'PROGRESS'), [status], 100);

  const fetchFurther = () => {
    setContinuedLogs(activityLogsData.results);
    fetchPage(activityLogsData.page + 1);
  };
  const isContinued = activityLogsData.results === continuedLogs;

  return {
    status,
    logs: activityLogsData.results,
    range,
    order,
    isRefreshing,
    isLoadingMore: status === 'PROGRESS' && isContinued,
    fetchNextPage: () => {
      if (status !== 'SUCCESS') return;
      if (isLastPage(activityLogsData)) {
        console.info('No more activity logs to fetch');
        return;
      }
      console.info('Fetching next page of activity logs');
      fetchFurther();
    },
    /** Asks again for the page that failed. Only on request: the list comes to its end again and again. */
    retry: () => (isContinued ? fetchFurther() : fetchPage(1)),
    reverse: () => {
      setContinuedLogs(undefined);
      setOrder(order === 'asc' ? 'desc' : 'asc');
      fetchPage(1);
    },
    refresh: () => {
      if (!isRangeChosen) setRange(({ start }) => ({ start, end: new Date() }));
      startOver();
      setIsRefreshing(true);
    },
    chooseRange: (start: Date, end: Date) => {
      setIsRangeChosen(true);
      setRange({ start, end });
      startOver();
    },
  };
};
