import { call, put, takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { AlarmsDetailsActions } from './actions';
import { getAlarmDetails } from './requests';

function* fetchDetails({ payload }: ReturnType<typeof AlarmsDetailsActions.fetchAlarmsDetails>) {
  const [alarm] = (yield* call(getAlarmDetails, payload)).results;
  if (!alarm) throw new Error('Invalid alarm details received');
  yield* put(AlarmsDetailsActions.fetchAlarmsDetailsSuccess(alarm));
}

function* detailsFailed() {
  yield* put(AlarmsDetailsActions.fetchAlarmsDetailsFailure());
}

export function* watchAlarmsDetailsSagas() {
  const { type } = AlarmsDetailsActions.fetchAlarmsDetails;
  // One dialog shows one alarm: an answer for the one before must not stand in it.
  const outdatedBy = [AlarmsDetailsActions.resetFetchAlarmsDetails.type];
  yield* takeLatest(type, safeSaga(fetchDetails, { progressId: type, outdatedBy, onError: detailsFailed }));
}
