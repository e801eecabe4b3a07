/*
 * Connects each export request action to its worker, wrapped by safeSaga with a progress id and a
 * handler for errors. takeEvery forks and returns at once, so all three listeners get set up, and
 * requests of the same kind may overlap.
 */
import { takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { exportDataActions as Actions } from './actions';
import {
  eventsFailed,
  exportFailed,
  getEventsDataSaga,
  getExportDeviceDataSaga,
  getUsersSaga,
  usersFailed,
} from './workers';

export function* getExportDeviceDataWatchingSagas() {
  const options = (progressId: string) => ({ progressId, showProgress: true });
  yield* takeEvery(
    Actions.fetchExportDeviceData.type,
    safeSaga(getExportDeviceDataSaga, { ...options('EXPORT-DEVICE-DATA'), onError: exportFailed }),
  );
  yield* takeEvery(
    Actions.fetchEvents.type,
    safeSaga(getEventsDataSaga, { ...options('FETCH-EVENTS-DATA'), onError: eventsFailed }),
  );
  yield* takeEvery(
    Actions.fetchUserList.type,
    safeSaga(getUsersSaga, { ...options('FETCH-USERS-FOR-EXPORT-DATA'), onError: usersFailed }),
  );
}
