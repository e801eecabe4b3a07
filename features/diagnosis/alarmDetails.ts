// One alarm with its diagnosis.
import { resultsOf } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import { type AlarmRecord, allAlarmStatusTypes } from '@/core/records/alarm';
import { alarmShape } from '@/core/records/shapes';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';

interface AlarmDetailsRequest {
  slug: string;
  alarmId: number;
}

const details = 'FEATURES/ALARMS/ALARMS_DETAILS/FETCH_ALARMS_DETAILS';

export const AlarmsDetailsActions = {
  fetchAlarmsDetails: action(details, (payload: AlarmDetailsRequest) => ({ payload })),
  fetchAlarmsDetailsSuccess: action(`${details}_SUCCESS`, (response: AlarmRecord) => ({ response })),
  fetchAlarmsDetailsFailure: action(`${details}_FAILURE`),
  resetFetchAlarmsDetails: action(`${details}_RESET`),
};
const Actions = AlarmsDetailsActions;

export const AlarmDetailsActionType = {
  FETCH_ALARMS_DETAILS: Actions.fetchAlarmsDetails.type,
  FETCH_ALARMS_DETAILS_SUCCESS: Actions.fetchAlarmsDetailsSuccess.type,
  FETCH_ALARMS_DETAILS_FAILURE: Actions.fetchAlarmsDetailsFailure.type,
  RESET_ALARMS_DETAILS: Actions.resetFetchAlarmsDetails.type,
} as const;

/** Whatever its status; no result if the cloud has none of this id. */
export const getAlarmDetails = async ({ slug, alarmId }: AlarmDetailsRequest) => {
  const states = allAlarmStatusTypes.join(',');
  const answer = await httpGet(`orgs/${slug}/device_alarms?alarm_ids=${alarmId}&states=${states}`);
  return { results: resultsOf<AlarmRecord>(answer, alarmShape) };
};

const alarmDetails = question({
  asks: Actions.fetchAlarmsDetails,
  answers: Actions.fetchAlarmsDetailsSuccess,
  fails: Actions.fetchAlarmsDetailsFailure,
  forgets: Actions.resetFetchAlarmsDetails,
  send: async ({ payload }) => {
    const [alarm] = (await getAlarmDetails(payload)).results;
    if (!alarm) throw new Error('Invalid alarm details received');
    return alarm;
  },
});

export const watchAlarmsDetailsSagas = alarmDetails.watch;
export const alarmsDetailsReducer = alarmDetails.slice<{ alarmDetails?: AlarmRecord }>({}, ({ response }) => ({
  alarmDetails: response,
}));
