import type { AlarmStatus } from '@/core/records/alarm';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { UpdateAlarmsStatusActions } from './actions';

interface UpdateAlarmsStatusState {
  status: FetchStatus;
  /** What the last successful change set. */
  alarmStatus?: AlarmStatus;
}

const initial: UpdateAlarmsStatusState = { status: 'INIT' };

export const updateAlarmsStatusReducer = reducerOf(initial, on => {
  on(UpdateAlarmsStatusActions.updateAlarmStatus, state => ({ ...state, status: 'PROGRESS' }));
  on(UpdateAlarmsStatusActions.updateAlarmStatusSuccess, (_, { payload }) => ({
    status: 'SUCCESS',
    alarmStatus: payload.alarmStatus,
  }));
  on(UpdateAlarmsStatusActions.updateAlarmStatusFailure, state => ({ ...state, status: 'ERROR' }));
  on(UpdateAlarmsStatusActions.resetUpdateAlarmStatus, state => ({ ...state, status: 'INIT' }));
});
