// What the alarm screen knows of its lists, and what it does with them.
import { useCallback, useEffect, useMemo, useState } from 'react';
import { AlarmPhase, type AlarmTypeKey } from '@/core/records/alarm';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import { ALARMS } from '@/core/identity/rightNames';
import { AccessPermit, useCheckAccess } from '@/core/identity/rights';
import { AlarmCountStatus } from '../count/reducer';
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
  const [isRefreshing, setRefreshing] = useState(false);
  const { status } = useAppSelector(selectAlarmList);
  const counts = useAppSelector(selectAlarmCounts).status;
  const isReady =
    isAssetListLoaded &&
    (status === 'SUCCESS' || status === 'ERROR') &&
    (counts === AlarmCountStatus.READY || counts === AlarmCountStatus.ERROR);
  const [wasReady, setWasReady] = useState(isReady);
  if (wasReady !== isReady) {
    setWasReady(isReady);
    if (isReady) setRefreshing(false);
  }
  return { isReady, isRefreshing, setRefreshing };
};

const useSelection = () => {
  const dispatch = useAppDispatch();
  const { filteredAlarmList, selectedAlarmIds, selectedAlarmPhase } = useAppSelector(selectAlarmList);
  const selection = useMemo(
    () => summariseSelection(filteredAlarmList, selectedAlarmIds),
    [filteredAlarmList, selectedAlarmIds],
  );
  const selectAll = useCallback((allChecked: boolean) => dispatch(toggleAlarmSelection({ allChecked })), [dispatch]);

  const isMarked = useAppSelector(selectStatusUpdate).status === 'SUCCESS';
  useEffect(() => {
    if (isMarked) selectAll(false);
  }, [isMarked, selectAll]);

  const canSelect = useCheckAccess(ALARMS.UPDATE) === AccessPermit.ALLOW && selectedAlarmPhase === AlarmPhase.ACTIVE;
  const toggle = useCallback(
    (alarmId: number) => {
      if (canSelect) dispatch(toggleAlarmSelection({ alarmId }));
    },
    [canSelect, dispatch],
  );
  return { selection, selectAll, toggle };
};

export const useListState = (alarmType: AlarmTypeKey, isAssetListLoaded: boolean) => {
  const dispatch = useAppDispatch();
  const { alarmFilters, selectedAlarmPhase: phase, sortOrder } = useAppSelector(selectAlarmList);
  const loading = useLoading(isAssetListLoaded);
  const { refresh } = useFetchAlarmList({ alarmType, phase, onRefresh: () => loading.setRefreshing(true) });
  const setAlarmPhase = (next: AlarmPhase) => {
    dispatch(changeAlarmPhase(next));
    refresh();
  };
  return {
    ...loading,
    ...useSelection(),
    sortOrder,
    setSortOrder: (order: SortOrder) => dispatch(sortAlarmsList(order)),
    phase,
    setAlarmPhase,
    refresh,
    isFiltered: useMemo(() => !deepEqual(alarmFilters, allClearedAlarmFiltersValue), [alarmFilters]),
  };
};
