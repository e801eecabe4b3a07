// Tells the notification service which phone wants the pushes of an organisation.
import { call, put, takeEvery } from 'typed-redux-saga';
import { httpDelete, httpPost } from '@/core/api/verbs';
import { describeError } from '@/core/logging/describeError';
import { serverMessage } from '@/core/utils/serverMessage';
import * as actions from './actions';
import type { PushTokenRequest } from './actions';

/**
 * Both requests share this address, and only the verb tells a registration from a deletion.
 */
const path = ({ slug, token }: PushTokenRequest) => `orgs/${slug}/notif_token?token=${token}`;

/**
 * Posts once with an empty body and hands the cloud's answer on with the success. Nothing is
 * retried or stored here; a failure ends as an action with the server's message, and the watcher
 * lives on.
 */
export function* addFCMTokenSaga({ payload }: ReturnType<typeof actions.addFCMTokenAction>) {
  try {
    const answer = yield* call(httpPost, path(payload), '');
    console.info('FCM Token ADD success');
    yield* put(actions.addFCMTokenSuccess(answer));
  } catch (error) {
    console.warn('FCM Token add failure:', describeError(error));
    yield* put(actions.addFCMTokenFailure(serverMessage(error)));
  }
}

export function* deleteFCMTokenSaga({ payload }: ReturnType<typeof actions.deleteFCMTokenAction>) {
  try {
    const answer = yield* call(httpDelete, path(payload));
    yield* put(actions.deleteFCMTokenSuccess(answer));
  } catch (error) {
    console.warn('FCM Token delete failure:', describeError(error));
    yield* put(actions.deleteFCMTokenFailure(serverMessage(error)));
  }
}

/**
 * Requests that follow each other quickly are all sent, and each gets its own success or failure.
 */
export function* watchAddFCMTokenRequest() {
  yield* takeEvery(actions.addFCMTokenAction.type, addFCMTokenSaga);
}

/**
 * Independent of the registrations: a deletion and a registration may be under way together and
 * end in either order.
 */
export function* watchDeleteFCMTokenRequest() {
  yield* takeEvery(actions.deleteFCMTokenAction.type, deleteFCMTokenSaga);
}
