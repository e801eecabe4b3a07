// Asks for the alarms of one kind and phase.
import { resultsOf } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import type { AlarmRecord } from '@/core/records/alarm';
import { alarmShape } from '@/core/records/shapes';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { madeBy } from '@/core/sagas/operation';
import { type AlarmListRequest, alarmNews, AlarmsListActions } from './actions';

const { fetchAlarmsList, fetchAlarmsListSuccess, fetchAlarmsListFailure, resetFetchAlarmsList } = AlarmsListActions;

interface AlarmAnswer {
  results: readonly AlarmRecord[];
}

export const getAlarmList = async (request: AlarmListRequest): Promise<AlarmAnswer> => {
  const { slug, alarmType, alarmStatusTypes, apiAlarmSeverityType, fetchDiagnosisData } = request;
  const answer = await httpGet(
    `orgs/${slug}/device_alarms?alarm_type=${alarmType}&no_diagnosis=${fetchDiagnosisData ? 'False' : 'True'}` +
      `&states=${alarmStatusTypes.join(',')}&severity=${apiAlarmSeverityType.join(',')}`,
  );
  return { results: resultsOf<AlarmRecord>(answer, alarmShape) };
};

export const { watch: watchAlarmsListSagas } = question({
  asks: fetchAlarmsList,
  answers: madeBy(fetchAlarmsListSuccess, (answer: AlarmAnswer, { payload }: ReturnType<typeof fetchAlarmsList>) =>
    fetchAlarmsListSuccess(answer, payload),
  ),
  fails: fetchAlarmsListFailure,
  forgets: resetFetchAlarmsList,
  send: ({ payload }) => getAlarmList(payload),
  spinner: ({ payload }) => (payload.isRefreshFetch || payload.preventModalProgress ? undefined : fetchAlarmsList.type),
  tells: reasonOf,
  news: alarmNews,
  isPaced: true,
  about: ({ payload }) => payload.phase,
});
