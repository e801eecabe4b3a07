// What the store root takes from here: update functions and watchers.
export { orgUpdateReducer as org } from './orgDetails/reducer';
export { usersListReducers as usersList } from './users/reducer';
export { RolesDataReducer as rolesList } from './roles/reducer';
export { alertBillingUpdate } from './notices/reducer';
export { inviteUserReducer as inviteUser } from './invitations/reducer';
export { userGroupListReducer as userGroupList } from './userGroups/reducer';
export { orphanGroupListReducers as orphanGroupList } from './groupsWithoutUsers/reducer';
export { getFeatureConfigReducer } from './featureConfig/reducer';

export { watchOrgUpdate } from './orgDetails/sagas/watcher';
export { watchFetchOrphanGroupsSaga, watchSetUserToGroupSaga } from './groupsWithoutUsers/sagas/watcher';
export { watchGetFeatureConfig } from './featureConfig/sagas/watcher';
export { watchRolesList } from './roles/sagas/watcher';
export { watchInviteUser } from './invitations/sagas/watcher';
export { watchAlertBillingUpdateSaga } from './notices/sagas/watcher';
export { watchSetGroupToUserSaga, watchUsersGroupListSaga } from './userGroups/sagas/watcher';
export {
  resendUserInviteWatching,
  watchBlockUser,
  watchChangeRole,
  watchFetchUsers,
  watchRemoveUser,
  watchRemoveUserFromSubOrgSaga,
} from './users/sagas/watcher';
