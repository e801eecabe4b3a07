import type { AlarmPhase, AlarmRecord, AlarmTypeKey } from '@/core/records/alarm';
import { action } from '@/core/sagas/operation';
import type { AlarmFilterChange } from './filters';

export interface AlarmListRequest {
  slug: string;
  alarmType: AlarmTypeKey;
  alarmStatusTypes: readonly string[];
  apiAlarmSeverityType: readonly string[];
  /** Diagnoses make the answer much larger. */
  fetchDiagnosisData?: boolean;
}

export interface FetchAlarmsPayload extends AlarmListRequest {
  /** The phase whose alarms are asked for. */
  phase: AlarmPhase;
  isUserSuperAdmin: boolean;
  /** Keeps the present list until the answer arrives and is merged into it. */
  isRefreshFetch: boolean;
  preventModalProgress?: boolean;
}

/** What was asked for, sent along with the answer: only then is it known which alarms are missing from it. */
export type AlarmQuestion = Pick<FetchAlarmsPayload, 'phase' | 'alarmStatusTypes' | 'apiAlarmSeverityType'>;

export type SortOrder = 'asc' | 'desc';

const list = 'FEATURES/ALARMS/ALARMS_LIST';

export const AlarmsListActions = {
  fetchAlarmsList: action(`${list}/FETCH_ALARMS_LIST`, (payload: FetchAlarmsPayload) => ({ payload })),
  fetchAlarmsListSuccess: action(
    `${list}/FETCH_ALARMS_LIST_SUCCESS`,
    (response: { results: readonly AlarmRecord[] }, question: AlarmQuestion) => ({ response, question }),
  ),
  fetchAlarmsListFailure: action(`${list}/FETCH_ALARMS_LIST_FAILURE`),
  resetFetchAlarmsList: action(`${list}/RESET_ALARMS_LIST`),
  sortAlarmsList: action(`${list}/SORT_ALARMS_LIST`, (sortOrder: SortOrder) => ({ sortOrder })),
  /** One alarm in or out of the selection, or the whole list at once. */
  toggleAlarmSelection: action(
    `${list}/ALARM_LIST_TOGGLE_SELECTION`,
    (change: { alarmId?: number; allChecked?: boolean }) => change,
  ),
  /** The list follows when the filters are applied. */
  modifyAlarmFilter: action(`${list}/ALARMS_LIST_MODIFY_FILTER`, (...[filterKey, filterValue]: AlarmFilterChange) => ({
    filterKey,
    filterValue,
  })),
  alarmListApplyFilter: action(`${list}/ALARMS_LIST_APPLY_FILTER`),
  setRedirectionFeatureName: action(`${list}/ALARMS_LIST_SET_REDIRECTION_FEATURE_NAME`, (featureName: string) => ({
    featureName,
  })),
  resetAlarmListAllFilters: action(
    `${list}/ALARMS_LIST_RESET_ALL_FILTERS`,
    (resetType: 'clear_all_filters' | 'default_filters') => ({ resetType }),
  ),
  addAlarmToList: action(`${list}/ADD_ALARMS_TO_LIST`, (payload: readonly AlarmRecord[]) => ({ payload })),
  updateAlarmInList: action(`${list}/UPDATE_ALARMS_IN_LIST`, (payload: readonly AlarmRecord[]) => ({ payload })),
  deleteAlarmFromList: action(`${list}/DELETE_ALARMS_FROM_LIST`, (payload: readonly AlarmRecord[]) => ({ payload })),
  changeAlarmPhase: action(`${list}/ALARM_LIST_CHANGE_PHASE`, (phase: AlarmPhase) => ({ phase })),
};

/** What messages of the cloud do to the list. */
export const alarmNews = [
  AlarmsListActions.addAlarmToList,
  AlarmsListActions.updateAlarmInList,
  AlarmsListActions.deleteAlarmFromList,
] as const;

export const AlarmListActionTypes = {
  FETCH_ALARMS_LIST: AlarmsListActions.fetchAlarmsList.type,
  FETCH_ALARMS_LIST_SUCCESS: AlarmsListActions.fetchAlarmsListSuccess.type,
  FETCH_ALARMS_LIST_FAILURE: AlarmsListActions.fetchAlarmsListFailure.type,
  RESET_ALARMS_LIST: AlarmsListActions.resetFetchAlarmsList.type,
  SORT_ALARMS_LIST: AlarmsListActions.sortAlarmsList.type,
  ALARM_LIST_TOGGLE_SELECTION: AlarmsListActions.toggleAlarmSelection.type,
  ALARMS_LIST_MODIFY_FILTER: AlarmsListActions.modifyAlarmFilter.type,
  ALARMS_LIST_APPLY_FILTER: AlarmsListActions.alarmListApplyFilter.type,
  ALARMS_LIST_SET_REDIRECTION_FEATURE_NAME: AlarmsListActions.setRedirectionFeatureName.type,
  ALARMS_LIST_RESET_ALL_FILTERS: AlarmsListActions.resetAlarmListAllFilters.type,
  ADD_ALARMS_TO_LIST: AlarmsListActions.addAlarmToList.type,
  UPDATE_ALARMS_IN_LIST: AlarmsListActions.updateAlarmInList.type,
  DELETE_ALARMS_FROM_LIST: AlarmsListActions.deleteAlarmFromList.type,
  ALARM_LIST_CHANGE_PHASE: AlarmsListActions.changeAlarmPhase.type,
} as const;
