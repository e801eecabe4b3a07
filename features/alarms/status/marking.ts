// Moves alarms to another status. The list isn't touched: the cloud announces what really changed.
import { httpPut } from '@/core/api/verbs';
import type { AlarmStatus } from '@/core/records/alarm';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { change } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import { organisationLeft } from '@/core/sagas/resetTypes';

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
const Actions = UpdateAlarmsStatusActions;

export const UpdateAlarmsStatusActionTypes = {
  UPDATE_ALARMS_STATUS_PROGRESS: Actions.updateAlarmStatus.type,
  UPDATE_ALARMS_STATUS_SUCCESS: Actions.updateAlarmStatusSuccess.type,
  UPDATE_ALARMS_STATUS_FAILURE: Actions.updateAlarmStatusFailure.type,
  UPDATE_ALARMS_STATUS_RESET_STATE: Actions.resetUpdateAlarmStatus.type,
} as const;

/** Empty texts stay away, so that they erase nothing. */
const bodyOf = (wanted: AlarmStatusChange) => ({
  alarm_status: wanted.alarmStatus,
  alarm_ids: wanted.alarmIds,
  repair_summary: wanted.repairSummary || undefined,
  analyst_diagnosis: wanted.analystDiagnosis || undefined,
  analyst_recommendation: wanted.analystRecommendation || undefined,
  analyst_notes: wanted.analystNotes || undefined,
});

const marking = change({
  asks: Actions.updateAlarmStatus,
  answers: Actions.updateAlarmStatusSuccess,
  fails: Actions.updateAlarmStatusFailure,
  send: async ({ payload }) => {
    await httpPut(`orgs/${payload.slug}/device_alarms`, bodyOf(payload));
    return payload;
  },
  spinner: () => Actions.updateAlarmStatus.type,
  done: ({ payload }) => ({
    title: 'Status Updated Successful',
    message: `Alarm status updated to: ${payload.toastDisplayableAlarmState}!`,
  }),
  tells: reasonOf,
});

interface LastMarking {
  /** What the last successful change set. */
  alarmStatus?: AlarmStatus;
  /** What was asked for last, until the cloud has done it. */
  unfinished?: AlarmStatusChange;
}

export const watchUpdateAlarmsSagas = marking.watch;
export const updateAlarmsStatusReducer = marking.slice<LastMarking>(
  {},
  ({ payload }) => ({ alarmStatus: payload.alarmStatus, unfinished: undefined }),
  on => {
    on(Actions.updateAlarmStatus, (state, { payload }) => ({ ...state, status: 'PROGRESS', unfinished: payload }));
    on(Actions.resetUpdateAlarmStatus, state => ({ ...state, status: 'INIT' }));
    // Texts that the cloud refused wait until their writer comes back.
    on(organisationLeft, state => state);
  },
);
