/*
 * Holds the workers for exports, events and users, each paired with a handler for its failure. A
 * worker makes its request and puts the success action. It catches nothing: a rejected call throws
 * out of it, the success action is skipped, and the handler gets the error to put the failure
 * action.
 */
import { call, put } from 'typed-redux-saga';
import { toast } from '@/core/http';
import { exportDataActions as Actions } from './actions';
import { getEvents, getUsers, requestExport } from './requests';

const messageOf = (error: unknown) => (error as { message?: string } | null)?.message;

export function* getExportDeviceDataSaga({ payload }: ReturnType<typeof Actions.fetchExportDeviceData>) {
  const { device_id: deviceId, setting: selectedOperation } = payload;
  const response = yield* call(requestExport, payload);
  yield* put(Actions.fetchExportDeviceDataSuccess({ response, deviceId, selectedOperation }));
  // Any setting other than "email" is announced as a download.
  const way = selectedOperation === 'email' ? 'emailed to you' : 'downloaded';
  yield* put(toast({ title: 'Success', message: `Your export will be ${way} shortly`, kind: 'success' }));
}

export function* exportFailed(error: unknown) {
  yield* put(Actions.fetchExportDeviceDataFailure(error));
  // A missing or empty message is replaced by the general text.
  const message = messageOf(error) || 'Unknown error occured while fetching exported data';
  return yield* put(toast({ title: 'Error', message, kind: 'error' }));
}

export function* getEventsDataSaga({ payload }: ReturnType<typeof Actions.fetchEvents>) {
  // The inner yield runs first, so the action is put only once the events have arrived.
  yield* put(Actions.handleFetchEventsSuccess(yield* call(getEvents, payload)));
}

export function* eventsFailed(error: unknown) {
  yield* put(Actions.handleFetchEventsFailure(error));
}

export function* getUsersSaga({ payload }: ReturnType<typeof Actions.fetchUserList>) {
  const { results } = yield* call(getUsers, payload);
  yield* put(Actions.usersListSucess(results));
}

export function* usersFailed() {
  // The state learns of the failure before the toast is put.
  yield* put(Actions.usersListFailure());
  return yield* put(toast({ title: 'Error', message: 'Failed to fetch users list', kind: 'error' }));
}
