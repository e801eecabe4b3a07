// What the store root takes from here: update functions and watchers.
export { orgUpdateReducer as org } from './orgDetails/reducer';
export { usersListReducers as usersList } from './users/reducer';
export { RolesDataReducer as rolesList } from './roles/roles';
export { alertBillingUpdate } from './notices/notices';
export { inviteUserReducer as inviteUser } from './invitations/reducer';
export { userGroupListReducer as userGroupList } from './userGroups/userGroups';
export { getFeatureConfigReducer } from './featureConfig/featureConfig';

export { watchOrgUpdate } from './orgDetails/saga';
export {
  orphanGroupListReducers as orphanGroupList,
  watchFetchOrphanGroupsSaga,
  watchSetUserToGroupSaga,
} from './groupsWithoutUsers/orphanGroups';
export { watchGetFeatureConfig } from './featureConfig/featureConfig';
export { watchRolesList } from './roles/roles';
export { watchInviteUser } from './invitations/saga';
export { watchAlertBillingUpdateSaga } from './notices/notices';
export { watchSetGroupToUserSaga, watchUsersGroupListSaga } from './userGroups/userGroups';
export {
  resendUserInviteWatching,
  watchBlockUser,
  watchChangeRole,
  watchFetchUsers,
  watchRemoveUser,
  watchRemoveUserFromSubOrgSaga,
} from './users/saga';
