import type { AlarmRecord } from '@/core/records/alarm';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { AlarmsDetailsActions } from './actions';

interface AlarmDetailsState {
  status: FetchStatus;
  alarmDetails?: AlarmRecord;
}

const initial: AlarmDetailsState = { status: 'INIT' };

export const alarmsDetailsReducer = reducerOf(initial, on => {
  on(AlarmsDetailsActions.fetchAlarmsDetails, () => ({ status: 'PROGRESS' }));
  on(AlarmsDetailsActions.fetchAlarmsDetailsSuccess, (_, { response }) => ({
    status: 'SUCCESS',
    alarmDetails: response,
  }));
  on(AlarmsDetailsActions.fetchAlarmsDetailsFailure, () => ({ status: 'ERROR' }));
  on(AlarmsDetailsActions.resetFetchAlarmsDetails, () => initial);
});
