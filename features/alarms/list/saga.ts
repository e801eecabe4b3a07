import { takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { AlarmsListActions } from './actions';
import { fetchAlarms, fetchAlarmsFailed } from './fetchAlarms';

export function* watchAlarmsListSagas() {
  const { type } = AlarmsListActions.fetchAlarmsList;
  yield* takeEvery(
    type,
    safeSaga(fetchAlarms, { progressId: type, showAPIErrorToast: true, onError: fetchAlarmsFailed }),
  );
}
