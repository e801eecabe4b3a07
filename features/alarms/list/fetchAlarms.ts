import { buffers } from 'redux-saga';
import { actionChannel, call, flush, put, race, take } from 'typed-redux-saga';
import { removeProgressFor, showProgressFor } from '@/core/http';
import type { StoreAction } from '@/core/reducer';
import type { ActionOf } from '@/core/sagas/operation';
import { alarmNews, AlarmsListActions } from './actions';
import { getAlarmList } from './requests';

type Fetch = ReturnType<typeof AlarmsListActions.fetchAlarmsList>;

const { type: progressId } = AlarmsListActions.fetchAlarmsList;

/** The list was emptied, for another organisation or kind of alarm: what was asked for before doesn't belong there. */
const emptiesList = (action: StoreAction): boolean =>
  action.type === AlarmsListActions.resetFetchAlarmsList.type ||
  (action.type === progressId && !(action as Fetch).payload.isRefreshFetch);

function* ask({ payload }: Fetch) {
  const news = yield* actionChannel<ActionOf<(typeof alarmNews)[number]>>(
    alarmNews.map(({ type }) => type),
    buffers.expanding(),
  );
  try {
    const response = yield* call(getAlarmList, payload);
    const told = yield* flush(news);
    const toldSince = new Set(told.flatMap(message => message.payload.map(({ alarm_id }) => alarm_id)));
    yield* put(AlarmsListActions.fetchAlarmsListSuccess(response, { ...payload, toldSince }));
  } finally {
    news.close();
  }
}

export function* fetchAlarms(request: Fetch) {
  const { isRefreshFetch, preventModalProgress } = request.payload;
  if (!isRefreshFetch && !preventModalProgress) yield* put(showProgressFor(progressId));
  const { emptied } = yield* race({ isAnswered: call(ask, request), emptied: take(emptiesList) });
  // A newer fetch has raised the same spinner and takes it away itself.
  if (emptied?.type !== progressId) yield* put(removeProgressFor(progressId));
}

export function* fetchAlarmsFailed() {
  yield* put(AlarmsListActions.fetchAlarmsListFailure());
  yield* put(removeProgressFor(progressId));
}
