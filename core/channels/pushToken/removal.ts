// Tells the notification service that a phone wants the pushes of an organisation no longer.
import { call, put, takeEvery } from 'typed-redux-saga';
import { httpDelete } from '@/core/api/verbs';
import { describeError } from '@/core/logging/describeError';
import { serverMessage } from '@/core/utils/serverMessage';
import * as actions from './actions';
import type { PushTokenRequest } from './actions';

/**
 * `register` posts to this same address, so that a deletion names exactly what a registration
 * created.
 */
export const tokenPath = ({ slug, token }: PushTokenRequest): string => `orgs/${slug}/notif_token?token=${token}`;

/**
 * Tries once. An error becomes a failure action and isn't thrown, because an error that leaves a
 * forked task would end the watcher too.
 */
export function* deleteFCMTokenSaga({ payload }: ReturnType<typeof actions.deleteFCMTokenAction>) {
  try {
    const answer = yield* call(httpDelete, tokenPath(payload));
    yield* put(actions.deleteFCMTokenSuccess(answer));
  } catch (error) {
    console.warn('FCM Token delete failure:', describeError(error));
    yield* put(actions.deleteFCMTokenFailure(serverMessage(error)));
  }
}

export function* watchDeleteFCMTokenRequest() {
  // Deletions run side by side; a later one doesn't cancel an earlier one, as takeLatest would.
  yield* takeEvery(actions.deleteFCMTokenAction.type, deleteFCMTokenSaga);
}
