import { reducerOf } from '@/core/reducer';
import { type AlarmCounts, AlarmsCountActions } from './actions';

export enum AlarmCountStatus {
  INIT,
  FETCHING,
  READY,
  ERROR,
}

interface AlarmsCountState {
  status: AlarmCountStatus;
  alarmCounts?: AlarmCounts;
}

const initial: AlarmsCountState = { status: AlarmCountStatus.INIT };

export const alarmsCountReducer = reducerOf(initial, on => {
  on(AlarmsCountActions.fetchAlarmsCount, () => ({ status: AlarmCountStatus.FETCHING }));
  // Drops the old counts at once: they would be wrong beside the new list.
  on(AlarmsCountActions.backgroundFetchAlarmsCount, ({ status }) => ({ status }));
  on(AlarmsCountActions.fetchAlarmsCountSuccess, (_, { response }) => ({
    status: AlarmCountStatus.READY,
    alarmCounts: response,
  }));
  on(AlarmsCountActions.fetchAlarmsCountFailure, () => ({ status: AlarmCountStatus.ERROR }));
  on(AlarmsCountActions.resetAlarms, () => initial);
});
