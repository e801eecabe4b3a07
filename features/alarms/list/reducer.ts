import { fewNewsMissed, newsMissed } from '@/core/channels/missedNews';
import {
  AlarmPhase,
  type AlarmRecord,
  type AlarmTypeKey,
  isShownSeverity,
  statusesOfPhase,
} from '@/core/records/alarm';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { AlarmsListActions, type SortOrder } from './actions';
import {
  type AlarmFilters,
  allClearedAlarmFiltersValue,
  defaultAlarmFiltersValue,
  getFilteredAlarmList,
} from './filters';
import { mergeAlarms, removeAlarms, sortAlarms, takeAnswer } from './held';

export interface AlarmListState {
  status: FetchStatus;
  /** How far the alarms of each phase are read: several screens look at one list, each at its phase. */
  phases: Readonly<Record<AlarmPhase, FetchStatus>>;
  /**
   * Phases that may lack an alarm: they are read again under what is shown. Another list after each answer, since an
   * alarm may have come while that was on its way; the same one until then.
   */
  outdated: readonly AlarmPhase[];
  alarmType: AlarmTypeKey;
  /** Everything that has arrived, open and closed. */
  alarmList: readonly AlarmRecord[];
  /** What the screen shows. */
  filteredAlarmList: readonly AlarmRecord[];
  selectedAlarmIds: ReadonlySet<number>;
  sortOrder: SortOrder;
  alarmFilters: AlarmFilters;
  selectedAlarmPhase: AlarmPhase;
  isUserSuperAdmin: boolean;
  /** The feature that asked for certain alarms. */
  redirectionFeatureName?: string;
}

const initial: AlarmListState = {
  status: 'INIT',
  phases: { active_alarms: 'INIT', historical_alarms: 'INIT' },
  outdated: [],
  alarmType: 'ASSET',
  alarmList: [],
  filteredAlarmList: [],
  selectedAlarmIds: new Set(),
  sortOrder: 'desc',
  alarmFilters: defaultAlarmFiltersValue,
  selectedAlarmPhase: AlarmPhase.ACTIVE,
  isUserSuperAdmin: false,
};

const sorted = (alarms: readonly AlarmRecord[], { selectedAlarmPhase, sortOrder }: AlarmListState) =>
  sortAlarms(alarms, selectedAlarmPhase, sortOrder);

const refiltered = (state: AlarmListState): AlarmListState => ({
  ...state,
  filteredAlarmList: sorted(getFilteredAlarmList(state.alarmList, state), state),
});

/** Sorts before filtering, so that the filtered list needs no sorting of its own. */
const holding = (state: AlarmListState, alarms: readonly AlarmRecord[]): AlarmListState => {
  const alarmList = sorted(alarms, state);
  return { ...state, alarmList, filteredAlarmList: getFilteredAlarmList(alarmList, state) };
};

/** How far each phase is read, where those at one point go on to another. */
const moved = ({ phases }: AlarmListState, from: FetchStatus, to: FetchStatus): AlarmListState['phases'] => {
  const next = (status: FetchStatus) => (status === from ? to : status);
  return { active_alarms: next(phases.active_alarms), historical_alarms: next(phases.historical_alarms) };
};

/**
 * Messages don't tell whether an alarm is a machine's or a sensor's. One that is held is of the kind on screen; another
 * one may be, and only the cloud knows.
 */
const told = (state: AlarmListState, alarms: readonly AlarmRecord[], take: typeof mergeAlarms): AlarmListState => {
  const { alarmList, phases, isUserSuperAdmin } = state;
  const held = new Set(alarmList.map(({ alarm_id }) => alarm_id));
  const known = alarms.filter(({ alarm_id }) => held.has(alarm_id));
  const others = alarms.filter(({ alarm_id, severity }) => !held.has(alarm_id) && isShownSeverity(severity));
  const lacksOne = (phase: AlarmPhase) =>
    phases[phase] === 'SUCCESS' &&
    others.some(({ status }) => statusesOfPhase(phase, isUserSuperAdmin).includes(status));
  const added = Object.values(AlarmPhase).filter(phase => !state.outdated.includes(phase) && lacksOne(phase));
  const outdated = added.length > 0 ? [...state.outdated, ...added] : state.outdated;
  return { ...(known.length > 0 ? holding(state, take(known, alarmList)) : state), outdated };
};

const toggled = ({ filteredAlarmList, selectedAlarmIds }: AlarmListState, alarmId?: number, allChecked?: boolean) => {
  if (allChecked !== undefined || alarmId === undefined)
    return new Set(allChecked ? filteredAlarmList.map(({ alarm_id }) => alarm_id) : []);
  const ids = new Set(selectedAlarmIds);
  if (!ids.delete(alarmId)) ids.add(alarmId);
  return ids;
};

export const alarmsListReducer = reducerOf(initial, on => {
  on(AlarmsListActions.fetchAlarmsList, (state, { payload }) => {
    const { alarmType, isUserSuperAdmin, isRefreshFetch, phase } = payload;
    const { sortOrder, alarmFilters, selectedAlarmPhase } = state;
    const kept = isRefreshFetch ? state : { ...initial, sortOrder, alarmFilters, selectedAlarmPhase };
    const phases = { ...kept.phases, [phase]: 'PROGRESS' };
    return { ...kept, status: 'PROGRESS', phases, alarmType, isUserSuperAdmin };
  });
  on(AlarmsListActions.fetchAlarmsListSuccess, (state, { response, question }) => ({
    ...holding(state, takeAnswer(response.results, state.alarmList, question)),
    status: 'SUCCESS',
    phases: { ...state.phases, [question.phase]: 'SUCCESS' },
    outdated: state.outdated.filter(phase => phase !== question.phase),
  }));
  on(AlarmsListActions.fetchAlarmsListFailure, state => ({
    ...state,
    status: 'ERROR',
    phases: moved(state, 'PROGRESS', 'ERROR'),
  }));
  on(AlarmsListActions.resetFetchAlarmsList, () => initial);
  // The alarms stay on screen, but each phase is read again when somebody looks at it.
  on(newsMissed, state => ({ ...state, phases: initial.phases }));
  // An answer that is still awaited is as new as another one would be.
  on(fewNewsMissed, state => ({ ...state, phases: moved(state, 'SUCCESS', 'INIT') }));

  on(AlarmsListActions.sortAlarmsList, (state, { sortOrder }) => {
    const next = { ...state, sortOrder };
    return { ...next, filteredAlarmList: sorted(state.filteredAlarmList, next) };
  });
  on(AlarmsListActions.toggleAlarmSelection, (state, { alarmId, allChecked }) => ({
    ...state,
    selectedAlarmIds: toggled(state, alarmId, allChecked),
  }));
  on(AlarmsListActions.changeAlarmPhase, (state, { phase }) =>
    refiltered({
      ...state,
      selectedAlarmIds: new Set(),
      selectedAlarmPhase: phase,
      alarmFilters: { ...state.alarmFilters, statuses: [] },
    }),
  );

  on(AlarmsListActions.modifyAlarmFilter, (state, { filterKey, filterValue }) => ({
    ...state,
    alarmFilters: { ...state.alarmFilters, [filterKey]: filterValue },
  }));
  on(AlarmsListActions.alarmListApplyFilter, state => ({ ...refiltered(state), selectedAlarmIds: new Set() }));
  on(AlarmsListActions.setRedirectionFeatureName, (state, { featureName }) => ({
    ...state,
    redirectionFeatureName: featureName,
  }));
  on(AlarmsListActions.resetAlarmListAllFilters, (state, { resetType }) => {
    const { name } = state.alarmFilters;
    const alarmFilters =
      resetType === 'clear_all_filters' ? { ...allClearedAlarmFiltersValue, name } : defaultAlarmFiltersValue;
    return refiltered({ ...state, alarmFilters, redirectionFeatureName: undefined });
  });

  on([AlarmsListActions.addAlarmToList, AlarmsListActions.updateAlarmInList], (state, { payload }) =>
    told(state, payload, mergeAlarms),
  );
  on(AlarmsListActions.deleteAlarmFromList, (state, { payload }) => told(state, payload, removeAlarms));
});
