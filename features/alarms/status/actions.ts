import type { AlarmStatus } from '@/core/records/alarm';
import { action } from '@/core/sagas/operation';

export interface AlarmStatusChange {
  slug: string;
  alarmStatus: AlarmStatus;
  alarmIds: readonly number[];
  /** Why alarms are closed. */
  repairSummary?: string;
  // What an analyst says of alarms that leave the review:
  analystDiagnosis?: string;
  analystRecommendation?: string;
  analystNotes?: string;
  /** The status as the user reads it. */
  toastDisplayableAlarmState: string;
}

const update = 'FEATURES/ALARMS/UPDATE-ALARMS-STATUS';

export const UpdateAlarmsStatusActions = {
  updateAlarmStatus: action(`${update}/UPDATE_ALARMS_PROGRESS`, (payload: AlarmStatusChange) => ({ payload })),
  updateAlarmStatusSuccess: action(`${update}/UPDATE_ALARMS_SUCCESS`, (payload: AlarmStatusChange) => ({ payload })),
  updateAlarmStatusFailure: action(`${update}/UPDATE_ALARMS_FAILURE`),
  resetUpdateAlarmStatus: action(`${update}/UPDATE_ALARMS_RESET_STATE`),
};

export const UpdateAlarmsStatusActionTypes = {
  UPDATE_ALARMS_STATUS_PROGRESS: UpdateAlarmsStatusActions.updateAlarmStatus.type,
  UPDATE_ALARMS_STATUS_SUCCESS: UpdateAlarmsStatusActions.updateAlarmStatusSuccess.type,
  UPDATE_ALARMS_STATUS_FAILURE: UpdateAlarmsStatusActions.updateAlarmStatusFailure.type,
  UPDATE_ALARMS_STATUS_RESET_STATE: UpdateAlarmsStatusActions.resetUpdateAlarmStatus.type,
} as const;
