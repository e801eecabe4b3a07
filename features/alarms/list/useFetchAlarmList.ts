// Keeps the alarms of one kind and phase read, with their counts, for whoever shows them. All share one list.
import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { useIsSuperAdmin } from '@/components/hooks/useIsSuperAdmin';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { useSlugContext } from '@/core/contexts';
import { type AlarmPhase, type AlarmTypeKey, shownSeverities, statusesOfPhase } from '@/core/records/alarm';
import { reloading } from '@/core/reducer';
import { type RootState, useAppDispatch, useAppSelector } from '@/core/store';
import { debounce } from '@/core/utils/debounce';
import { AlarmsCountActions } from '../count/counts';
import { selectAlarmList } from '../selectors';
import { AlarmsListActions } from './actions';

const gatherMs = 100;
/** A broken machine raises several alarms within a moment, and each reading brings all. */
const swarmMs = 500;

interface AlarmsWanted {
  alarmType: AlarmTypeKey;
  phase: AlarmPhase;
  /** Called when the alarms are read again while the present ones stay on screen. */
  onRefresh?: () => void;
  preventModalProgress?: boolean;
}

export const useFetchAlarmList = ({ alarmType, phase, onRefresh, preventModalProgress }: AlarmsWanted) => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const { slug } = useSlugContext();
  const isUserSuperAdmin = useIsSuperAdmin();

  /** Whether the store holds no alarms yet, or those of another kind or for other rights. */
  const isOther = (state: RootState) => {
    const held = selectAlarmList(state);
    return held.status === 'INIT' || held.alarmType !== alarmType || held.isUserSuperAdmin !== isUserSuperAdmin;
  };
  const requestIn = (organisation: string, isRefreshFetch: boolean) =>
    AlarmsListActions.fetchAlarmsList({
      slug: organisation,
      alarmType,
      phase,
      alarmStatusTypes: statusesOfPhase(phase, isUserSuperAdmin),
      apiAlarmSeverityType: shownSeverities,
      isUserSuperAdmin,
      isRefreshFetch,
      preventModalProgress,
    });
  const fetch = useLatestRef(() => {
    if (!slug) return;
    const isRefreshFetch = !isOther(store.getState());
    if (isRefreshFetch) onRefresh?.();
    dispatch(requestIn(slug, isRefreshFetch));
    dispatch(AlarmsCountActions.fetchAlarmsCount({ slug, count: true, alarmType }));
  });
  const fetchQuietly = useLatestRef(() => {
    if (slug) dispatch(reloading(requestIn(slug, true)));
  });
  const [fetchSoon] = useState(() => debounce(() => fetch.current(), gatherMs));

  useEffect(
    () => () => {
      dispatch(AlarmsListActions.resetFetchAlarmsList());
      dispatch(AlarmsCountActions.resetAlarms());
    },
    [dispatch, slug, alarmType],
  );

  // A hidden screen waits until it is looked at: its spinner would lie over another one.
  const isFocused = useSafeIsFocused();
  const isUnread = useAppSelector(state => isOther(state) || selectAlarmList(state).phases[phase] === 'INIT');
  useEffect(() => {
    if (isFocused && isUnread) fetchSoon();
  }, [isFocused, isUnread, slug, fetchSoon]);

  const outdated = useAppSelector(state => {
    const { outdated: phases } = selectAlarmList(state);
    return !isOther(state) && phases.includes(phase) && phases;
  });
  useEffect(() => {
    if (!isFocused || !outdated) return;
    const timer = setTimeout(() => fetchQuietly.current(), swarmMs);
    return () => clearTimeout(timer);
  }, [isFocused, outdated, fetchQuietly]);

  return { refresh: fetchSoon };
};
