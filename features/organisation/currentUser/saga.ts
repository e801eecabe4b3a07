/*
 * Connects the fetch and update actions to their workers, each wrapped by `safeSaga` with its own
 * failure handler.
 */
import { takeEvery, takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { UserSelfActions, UserUpdateActions } from './actions';
import { fetchSelf, fetchSelfFailed } from './fetchSelf';
import { updateUser, updateUserFailed } from './updateUser';

export function* watchUserSelfSaga() {
  const outdatedBy = [UserSelfActions.fetchSelfReset.type];
  // `takeLatest` cancels a running fetch when the next one starts, so a slow answer for one
  // organisation can't replace the record of a newer one.
  yield* takeLatest(UserSelfActions.fetchSelf.type, safeSaga(fetchSelf, { outdatedBy, onError: fetchSelfFailed }));
}

export function* watchUserUpdateSaga() {
  const options = { progressId: 'UPDATE_USER', showProgress: true, onError: updateUserFailed };
  // Each update runs to its end, as cancelling the worker would not undo a patch already sent.
  yield* takeEvery(UserUpdateActions.updateUser.type, safeSaga(updateUser, options));
}
