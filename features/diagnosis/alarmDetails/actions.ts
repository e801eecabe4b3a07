import type { AlarmRecord } from '@/core/records/alarm';
import { action } from '@/core/sagas/operation';

export interface AlarmDetailsRequest {
  slug: string;
  alarmId: number;
}

const details = 'FEATURES/ALARMS/ALARMS_DETAILS';

export const AlarmsDetailsActions = {
  fetchAlarmsDetails: action(`${details}/FETCH_ALARMS_DETAILS`, (payload: AlarmDetailsRequest) => ({ payload })),
  fetchAlarmsDetailsSuccess: action(`${details}/FETCH_ALARMS_DETAILS_SUCCESS`, (response: AlarmRecord) => ({
    response,
  })),
  fetchAlarmsDetailsFailure: action(`${details}/FETCH_ALARMS_DETAILS_FAILURE`),
  resetFetchAlarmsDetails: action(`${details}/FETCH_ALARMS_DETAILS_RESET`),
};

export const AlarmDetailsActionType = {
  FETCH_ALARMS_DETAILS: AlarmsDetailsActions.fetchAlarmsDetails.type,
  FETCH_ALARMS_DETAILS_SUCCESS: AlarmsDetailsActions.fetchAlarmsDetailsSuccess.type,
  FETCH_ALARMS_DETAILS_FAILURE: AlarmsDetailsActions.fetchAlarmsDetailsFailure.type,
  RESET_ALARMS_DETAILS: AlarmsDetailsActions.resetFetchAlarmsDetails.type,
} as const;
