import { call, put, race, take } from 'typed-redux-saga';
import { removeProgressFor, showProgressFor } from '@/core/http';
import type { StoreAction } from '@/core/reducer';
import { AlarmsListActions } from './actions';
import { getAlarmList } from './requests';

type Fetch = ReturnType<typeof AlarmsListActions.fetchAlarmsList>;

const { type: progressId } = AlarmsListActions.fetchAlarmsList;

/** The list was emptied, for another organisation or kind of alarm: what was asked for before doesn't belong there. */
const emptiesList = (action: StoreAction): boolean =>
  action.type === AlarmsListActions.resetFetchAlarmsList.type ||
  (action.type === progressId && !(action as Fetch).payload.isRefreshFetch);

export function* fetchAlarms({ payload }: Fetch) {
  if (!payload.isRefreshFetch && !payload.preventModalProgress) yield* put(showProgressFor(progressId));
  const { response, emptied } = yield* race({ response: call(getAlarmList, payload), emptied: take(emptiesList) });
  if (response) yield* put(AlarmsListActions.fetchAlarmsListSuccess(response));
  // A newer fetch has raised the same spinner and takes it away itself.
  if (emptied?.type !== progressId) yield* put(removeProgressFor(progressId));
}

export function* fetchAlarmsFailed() {
  yield* put(AlarmsListActions.fetchAlarmsListFailure());
  yield* put(removeProgressFor(progressId));
}
