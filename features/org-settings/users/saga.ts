import { takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { FetchUsersActions, RemoveUserFromSubOrgActions } from './actions';
import { fetchUsers, fetchUsersFailed } from './fetchUsers';
import { blocking, removal, roleChange, secondInvitation, unblocking } from './oneUser';
import { removeFromOrgs, removeFromOrgsFailed } from './removeFromOrgs';

export function* watchFetchUsers() {
  const { type } = FetchUsersActions.getUsersList;
  // The reset that comes with a change of organisation ends what was asked for the old one.
  const outdatedBy = [FetchUsersActions.resetUserList.type];
  yield* takeEvery(
    type,
    safeSaga(fetchUsers, { progressId: type, showProgress: true, outdatedBy, onError: fetchUsersFailed }),
  );
}

export function* watchBlockUser() {
  yield* blocking.watch();
  yield* unblocking.watch();
}
export const watchChangeRole = roleChange.watch;
export const watchRemoveUser = removal.watch;
export const resendUserInviteWatching = secondInvitation.watch;

export function* watchRemoveUserFromSubOrgSaga() {
  const { type } = RemoveUserFromSubOrgActions.removeUserFromSubOrg;
  const options = { progressId: type, showProgress: true, showAPIErrorToast: true, onError: removeFromOrgsFailed };
  yield* takeEvery(type, safeSaga(removeFromOrgs, options));
}
