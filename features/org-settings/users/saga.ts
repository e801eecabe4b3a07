import { takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import {
  BlockUserActions,
  ChangeUserRoleActions,
  FetchUsersActions,
  RemoveUserActions,
  RemoveUserFromSubOrgActions,
  ResendUserInviteActions,
} from './actions';
import { fetchUsers, fetchUsersFailed } from './fetchUsers';
import { blockUserSaga, changeRoleSaga, removeUserSaga, resendUserInvite, unblockUserSaga } from './oneUser';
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
  yield* takeEvery(BlockUserActions.blockUser.type, blockUserSaga);
  yield* takeEvery(BlockUserActions.unblockUser.type, unblockUserSaga);
}

export function* watchChangeRole() {
  yield* takeEvery(ChangeUserRoleActions.changeUserRole.type, changeRoleSaga);
}

export function* watchRemoveUser() {
  yield* takeEvery(RemoveUserActions.removeUser.type, removeUserSaga);
}

export function* resendUserInviteWatching() {
  yield* takeEvery(ResendUserInviteActions.resendUserInvite.type, resendUserInvite);
}

export function* watchRemoveUserFromSubOrgSaga() {
  const { type } = RemoveUserFromSubOrgActions.removeUserFromSubOrg;
  const options = { progressId: type, showProgress: true, showAPIErrorToast: true, onError: removeFromOrgsFailed };
  yield* takeEvery(type, safeSaga(removeFromOrgs, options));
}
