// What other features and the app may use of the alarms.
import { action } from '@/core/sagas/operation';
import { isRecord } from '@/core/utils/records';

export enum AlarmType {
  ASSET = 'Asset',
  SENSOR = 'Sensor',
}

/** Alert levels in words; a low one has none. */
export const severityTypeTextMap: Partial<Record<string, string>> = {
  ALERT_FATAL: 'Critical',
  ALERT_ERROR: 'High',
  ALERT_WARNING: 'Moderate',
  ALERT_NONE: 'No Alarms',
};

/** The fields by which a record is known to be an alarm; the service sends many more. */
export interface AlarmIdentity {
  alarm_id: number;
  name: string;
  status: string;
}

const isAlarm = (value: unknown): value is AlarmIdentity =>
  isRecord(value) &&
  typeof value.name === 'string' &&
  typeof value.alarm_id === 'number' &&
  typeof value.status === 'string';

export const isArrayofAlarms = (list: unknown): list is AlarmIdentity[] => Array.isArray(list) && list.every(isAlarm);

export const AlarmsListActions = {
  addAlarmToList: action('FEATURES/ALARMS/ALARMS_LIST/ADD_ALARMS_TO_LIST', (payload: AlarmIdentity[]) => ({ payload })),
  updateAlarmInList: action('FEATURES/ALARMS/ALARMS_LIST/UPDATE_ALARMS_IN_LIST', (payload: AlarmIdentity[]) => ({
    payload,
  })),
  deleteAlarmFromList: action('FEATURES/ALARMS/ALARMS_LIST/DELETE_ALARMS_FROM_LIST', (payload: AlarmIdentity[]) => ({
    payload,
  })),
  resetAlarmListAllFilters: action(
    'FEATURES/ALARMS/ALARMS_LIST/ALARMS_LIST_RESET_ALL_FILTERS',
    (resetType: string) => ({ resetType }),
  ),
};
