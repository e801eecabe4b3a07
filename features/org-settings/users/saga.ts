import { blocking, removal, roleChange, secondInvitation, unblocking } from './oneUser';

export { watchFetchUsers } from './fetchUsers';
export { watchRemoveUserFromSubOrgSaga } from './removeFromOrgs';

export function* watchBlockUser() {
  yield* blocking.watch();
  yield* unblocking.watch();
}
export const watchChangeRole = roleChange.watch;
export const watchRemoveUser = removal.watch;
export const resendUserInviteWatching = secondInvitation.watch;
