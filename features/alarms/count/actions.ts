import type { AlarmTypeKey } from '@/core/records/alarm';
import { action } from '@/core/sagas/operation';

export interface CountRequest {
  slug: string;
  count: boolean;
  alarmType: AlarmTypeKey;
}

/** One record for each severity, with the severity as its only key. */
export type AlarmCounts = readonly Record<string, number>[];

const count = 'FEATURES/ALARMS/ALARMS_COUNT';

export const AlarmsCountActions = {
  fetchAlarmsCount: action(`${count}/FETCH_ALARMS_COUNT`, (payload: CountRequest) => ({ payload })),
  /** The same request without a sign of waiting. */
  backgroundFetchAlarmsCount: action(`${count}/BG_FETCH_ALARMS_COUNT`, (payload: CountRequest) => ({ payload })),
  fetchAlarmsCountSuccess: action(`${count}/FETCH_ALARMS_COUNT_SUCCESS`, (response: AlarmCounts) => ({ response })),
  fetchAlarmsCountFailure: action(`${count}/FETCH_ALARMS_COUNT_FAILURE`),
  resetAlarms: action(`${count}/RESET_ALARMS_COUNT`),
};

export const AlarmCountActionTypes = {
  FETCH_ALARMS_COUNT: AlarmsCountActions.fetchAlarmsCount.type,
  BG_FETCH_ALARMS_COUNT: AlarmsCountActions.backgroundFetchAlarmsCount.type,
  FETCH_ALARMS_COUNT_SUCCESS: AlarmsCountActions.fetchAlarmsCountSuccess.type,
  FETCH_ALARMS_COUNT_FAILURE: AlarmsCountActions.fetchAlarmsCountFailure.type,
  RESET_ALARMS_COUNT: AlarmsCountActions.resetAlarms.type,
} as const;
