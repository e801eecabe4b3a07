/*
 * Follows a status change from request to outcome. The request is kept whole when it starts and
 * outlives a failure, so its texts can be offered again.
 */
import type { AlarmStatus } from '@/core/records/alarm';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { type AlarmStatusChange, UpdateAlarmsStatusActions } from './actions';

interface UpdateAlarmsStatusState {
  status: FetchStatus;
  /** What the last successful change set. */
  alarmStatus?: AlarmStatus;
  /** What was asked for last, until the cloud has done it. */
  unfinished?: AlarmStatusChange;
}

const initial: UpdateAlarmsStatusState = { status: 'INIT' };

export const updateAlarmsStatusReducer = reducerOf(initial, on => {
  on(UpdateAlarmsStatusActions.updateAlarmStatus, (state, { payload }) => ({
    ...state,
    status: 'PROGRESS',
    unfinished: payload,
  }));
  // Builds the state anew instead of spreading the old one: that is what drops `unfinished`.
  on(UpdateAlarmsStatusActions.updateAlarmStatusSuccess, (_, { payload }) => ({
    status: 'SUCCESS',
    alarmStatus: payload.alarmStatus,
  }));
  // The spread keeps `unfinished` along with the previous `alarmStatus`.
  on(UpdateAlarmsStatusActions.updateAlarmStatusFailure, state => ({ ...state, status: 'ERROR' }));
  on(UpdateAlarmsStatusActions.resetUpdateAlarmStatus, state => ({ ...state, status: 'INIT' }));
});
