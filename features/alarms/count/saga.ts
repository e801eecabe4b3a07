import { actionChannel, all, call, put, take } from 'typed-redux-saga';
import { buffers } from 'redux-saga';
import { httpGet } from '@/core/http';
import { reloading, type StoreAction } from '@/core/reducer';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { resetTypes } from '@/core/sagas/resetTypes';
import { alarmNews } from '../list/actions';
import { type AlarmCounts, AlarmsCountActions, type CountRequest } from './actions';

const counts = question({
  asks: AlarmsCountActions.fetchAlarmsCount,
  answers: AlarmsCountActions.fetchAlarmsCountSuccess,
  fails: AlarmsCountActions.fetchAlarmsCountFailure,
  forgets: AlarmsCountActions.resetAlarms,
  send: ({ payload: { slug, count, alarmType } }) =>
    httpGet<AlarmCounts>(`orgs/${slug}/device_alarms?severity_count=${count}&alarm_type=${alarmType}`),
  tells: reasonOf,
});

/** Counts again, as last asked for, whenever the cloud changes the list. */
export function* refreshAlarmCountHelper() {
  const listChanges = alarmNews.map(({ type }) => type);
  const { type: request } = AlarmsCountActions.fetchAlarmsCount;
  const actions = yield* actionChannel<StoreAction>([request, ...listChanges, ...resetTypes], buffers.expanding());
  let last: CountRequest | undefined;
  while (true) {
    const action = yield* take(actions);
    if (action.type === request) last = (action as ReturnType<typeof AlarmsCountActions.fetchAlarmsCount>).payload;
    // The next user may not see this organisation.
    else if (resetTypes.includes(action.type)) last = undefined;
    else if (last) {
      yield* put(AlarmsCountActions.backgroundFetchAlarmsCount(last));
      yield* put(reloading(AlarmsCountActions.fetchAlarmsCount(last)));
    }
  }
}

export function* watchAlarmsCountSagas() {
  yield* all([call(counts.watch), call(refreshAlarmCountHelper)]);
}
