// What the alarm screen knows of its lists, and what it does with them. It reads single values: a change of alarms draws
// the rows alone.
import { useCallback, useEffect, useMemo, useState } from 'react';
import { AlarmPhase, type AlarmRecord, type AlarmTypeKey } from '@/core/records/alarm';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import { ALARMS } from '@/core/identity/rightNames';
import { AccessPermit, useCheckAccess } from '@/core/identity/rights';
import { AlarmCountStatus } from '../count/counts';
import { selectAlarmCounts, selectAlarmList, selectStatusUpdate } from '../selectors';
import { AlarmsListActions, type SortOrder } from './actions';
import { allClearedAlarmFiltersValue } from './filters';
import { summariseSelection } from './selection';
import { useFetchAlarmList } from './useFetchAlarmList';

const { changeAlarmPhase, sortAlarmsList, toggleAlarmSelection } = AlarmsListActions;

/**
 * `isReady`: everything that the screen shows has loaded or failed. `isRefreshing`: the user has asked for it again.
 */
const useLoading = (isAssetListLoaded: boolean) => {
  // Raised through onRefresh of useFetchAlarmList and lowered below, once everything is ready
  // again.
  const [isRefreshing, setRefreshing] = useState(false);
  const status = useAppSelector(state => selectAlarmList(state).status);
  const counts = useAppSelector(state => selectAlarmCounts(state).status);
  const isReady =
    isAssetListLoaded &&
    (status === 'SUCCESS' || status === 'ERROR') &&
    (counts === AlarmCountStatus.READY || counts === AlarmCountStatus.ERROR);
  const [wasReady, setWasReady] = useState(isReady);
  // Setting state while rendering makes React render again before anything is drawn, so the screen
  // never shows fresh data with an old spinner. The refresh ends only on the step from not ready
  // to ready: when a status leaves SUCCESS, isReady turns false and the flag stays; when both
  // statuses have settled again, it is cleared.
  if (wasReady !== isReady) {
    setWasReady(isReady);
    if (isReady) setRefreshing(false);
  }
  return { isReady, isRefreshing, setRefreshing };
};

/**
 * One shared array, because a new one from the selector would count as a change after every action
 * and draw the screen again.
 */
const noAlarms: readonly AlarmRecord[] = [];

const useSelection = (phase: AlarmPhase) => {
  const dispatch = useAppDispatch();
  const selectedIds = useAppSelector(state => selectAlarmList(state).selectedAlarmIds);
  // While nothing is selected the selector gives the same empty array, so a change of the list
  // does not draw the screen again. The list is followed only from the first selected alarm on.
  const listed = useAppSelector(state => (selectedIds.size > 0 ? selectAlarmList(state).filteredAlarmList : noAlarms));
  const selection = useMemo(() => summariseSelection(listed, selectedIds), [listed, selectedIds]);
  const selectAll = useCallback((allChecked: boolean) => dispatch(toggleAlarmSelection({ allChecked })), [dispatch]);

  const isMarked = useAppSelector(state => selectStatusUpdate(state).status === 'SUCCESS');
  // After a successful status update the selected alarms have been dealt with, so the selection is
  // emptied. This runs when the status turns to SUCCESS, not again while it stays there.
  useEffect(() => {
    if (isMarked) selectAll(false);
  }, [isMarked, selectAll]);

  // Both are needed: the right to update and the active phase. Otherwise toggle silently does
  // nothing, so rows may call it without checking first.
  const canSelect = useCheckAccess(ALARMS.UPDATE) === AccessPermit.ALLOW && phase === AlarmPhase.ACTIVE;
  const toggle = useCallback(
    (alarmId: number) => {
      if (canSelect) dispatch(toggleAlarmSelection({ alarmId }));
    },
    [canSelect, dispatch],
  );
  return { selection, selectAll, toggle };
};

/**
 * The phase, order and filters live in the store, so they outlast a single render of the screen
 * and the fetching hook reads for the same phase that is shown here.
 */
export const useListState = (alarmType: AlarmTypeKey, isAssetListLoaded: boolean) => {
  const dispatch = useAppDispatch();
  const phase = useAppSelector(state => selectAlarmList(state).selectedAlarmPhase);
  const sortOrder = useAppSelector(state => selectAlarmList(state).sortOrder);
  const alarmFilters = useAppSelector(state => selectAlarmList(state).alarmFilters);
  const loading = useLoading(isAssetListLoaded);
  // onRefresh is called only when the store already holds alarms of this kind, so a first load
  // does not count as a refresh.
  const { refresh } = useFetchAlarmList({ alarmType, phase, onRefresh: () => loading.setRefreshing(true) });
  const setAlarmPhase = useCallback(
    (next: AlarmPhase) => {
      // The phase must change first: the request takes its phase from the latest render of the
      // fetching hook, not from next. The debounce of 100 ms behind refresh leaves time for that
      // render.
      dispatch(changeAlarmPhase(next));
      refresh();
    },
    [dispatch, refresh],
  );
  return {
    ...loading,
    ...useSelection(phase),
    sortOrder,
    setSortOrder: (order: SortOrder) => dispatch(sortAlarmsList(order)),
    phase,
    setAlarmPhase,
    refresh,
    isFiltered: useMemo(() => !deepEqual(alarmFilters, allClearedAlarmFiltersValue), [alarmFilters]),
  };
};
