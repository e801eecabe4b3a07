import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { madeBy } from '@/core/sagas/operation';
import { alarmNews, AlarmsListActions } from './actions';
import { getAlarmList } from './requests';

const { fetchAlarmsList, fetchAlarmsListSuccess, fetchAlarmsListFailure, resetFetchAlarmsList } = AlarmsListActions;

export const { watch: watchAlarmsListSagas } = question({
  asks: fetchAlarmsList,
  answers: madeBy(
    fetchAlarmsListSuccess,
    (answer: Awaited<ReturnType<typeof getAlarmList>>, { payload }: ReturnType<typeof fetchAlarmsList>) =>
      fetchAlarmsListSuccess(answer, payload),
  ),
  fails: fetchAlarmsListFailure,
  forgets: resetFetchAlarmsList,
  send: ({ payload }) => getAlarmList(payload),
  spinner: ({ payload }) => (payload.isRefreshFetch || payload.preventModalProgress ? undefined : fetchAlarmsList.type),
  tells: reasonOf,
  news: alarmNews,
  about: ({ payload }) => payload.phase,
});
