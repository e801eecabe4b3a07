import { actionChannel, all, call, put, take, takeLatest } from 'typed-redux-saga';
import { buffers } from 'redux-saga';
import { httpGet, safeSaga } from '@/core/http';
import type { StoreAction } from '@/core/reducer';
import { resetTypes } from '@/core/sagas/resetTypes';
import { alarmNews } from '../list/actions';
import { type AlarmCounts, AlarmsCountActions, type CountRequest } from './actions';

const getCounts = ({ slug, count, alarmType }: CountRequest) =>
  httpGet<AlarmCounts>(`orgs/${slug}/device_alarms?severity_count=${count}&alarm_type=${alarmType}`);

type Request = ReturnType<
  typeof AlarmsCountActions.fetchAlarmsCount | typeof AlarmsCountActions.backgroundFetchAlarmsCount
>;

function* fetchCounts({ payload }: Request) {
  const response = yield* call(getCounts, payload);
  yield* put(AlarmsCountActions.fetchAlarmsCountSuccess(response));
}

function* countsFailed() {
  yield* put(AlarmsCountActions.fetchAlarmsCountFailure());
}

function* watchRequests() {
  const { fetchAlarmsCount, backgroundFetchAlarmsCount, resetAlarms } = AlarmsCountActions;
  const options = {
    progressId: fetchAlarmsCount.type,
    showAPIErrorToast: true,
    outdatedBy: [resetAlarms.type],
    onError: countsFailed,
  };
  yield* takeLatest<Request>([fetchAlarmsCount.type, backgroundFetchAlarmsCount.type], safeSaga(fetchCounts, options));
}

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
    else if (last) yield* put(AlarmsCountActions.backgroundFetchAlarmsCount(last));
  }
}

export function* watchAlarmsCountSagas() {
  yield* all([call(watchRequests), call(refreshAlarmCountHelper)]);
}
