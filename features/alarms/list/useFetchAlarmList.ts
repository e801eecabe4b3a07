// Loads the alarms and their counts for whoever shows them: now, and whenever organisation, kind or role change.
import { useCallback, useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useIsSuperAdmin, useLatestRef } from '@/components/hooks';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { useSlugContext } from '@/core/contexts';
import { AlarmPhase, type AlarmTypeKey, shownSeverities, statusesOfPhase } from '@/core/records/alarm';
import { type RootState, useAppDispatch } from '@/core/store';
import { debounce } from '@/core/utils/debounce';
import { AlarmsCountActions } from '../count/actions';
import { selectAlarmList } from '../selectors';
import { AlarmsListActions } from './actions';

const gatherMs = 100;

/** What the calls of one burst ask for together. */
interface Wish {
  isRefresh: boolean;
  phase?: AlarmPhase;
}

export const useFetchAlarmList = (
  alarmType: AlarmTypeKey,
  setRefreshing: (isRefreshing: boolean) => void,
  preventModalProgress = false,
) => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const { slug } = useSlugContext();
  const isUserSuperAdmin = useIsSuperAdmin();
  const wish = useRef<Wish>(undefined);

  const run = useLatestRef(() => {
    const { isRefresh, phase = AlarmPhase.ACTIVE } = wish.current ?? { isRefresh: false };
    wish.current = undefined;
    if (!slug) return;
    if (isRefresh) setRefreshing(true);
    dispatch(
      AlarmsListActions.fetchAlarmsList({
        slug,
        alarmType,
        alarmStatusTypes: statusesOfPhase(phase, isUserSuperAdmin),
        apiAlarmSeverityType: shownSeverities,
        isUserSuperAdmin,
        isRefreshFetch: isRefresh,
        preventModalProgress,
      }),
    );
    dispatch(AlarmsCountActions.fetchAlarmsCount({ slug, count: true, alarmType }));
  });
  const [runSoon] = useState(() => debounce(() => run.current(), gatherMs));

  /** The last wish counts, but a first load stays one, and a phase that was named isn't lost to a call that names none. */
  const ask = useCallback(
    (isRefresh: boolean, phase?: AlarmPhase) => {
      const before = wish.current;
      wish.current = { isRefresh: isRefresh && (before?.isRefresh ?? true), phase: phase ?? before?.phase };
      runSoon();
    },
    [runSoon],
  );

  const isFocused = useSafeIsFocused();
  const isSeen = useLatestRef(isFocused);
  useEffect(() => {
    // A hidden screen waits until it is looked at: its spinner would lie over another one.
    if (isSeen.current) ask(false);
    return () => {
      dispatch(AlarmsListActions.resetFetchAlarmsList());
      dispatch(AlarmsCountActions.resetAlarms());
    };
  }, [ask, isSeen, dispatch, slug, alarmType, preventModalProgress]);

  // The user's record may arrive after a link has set its filters: these stay, only the alarms are asked for again.
  const knownRole = useRef(isUserSuperAdmin);
  useEffect(() => {
    if (knownRole.current === isUserSuperAdmin) return;
    knownRole.current = isUserSuperAdmin;
    if (!isSeen.current) return;
    ask(false, selectAlarmList(store.getState()).selectedAlarmPhase);
  }, [ask, isSeen, store, isUserSuperAdmin]);

  // Another screen may have used the one list meanwhile, or emptied it when it went away.
  useEffect(() => {
    const held = selectAlarmList(store.getState());
    if (isFocused && (held.alarmType !== alarmType || held.status === 'INIT')) ask(false);
  }, [ask, store, isFocused, alarmType]);

  const fetchAlarmList = useCallback(
    (isRefreshFetch = false, phase: AlarmPhase = AlarmPhase.ACTIVE) => ask(isRefreshFetch, phase),
    [ask],
  );
  return { fetchAlarmList };
};
