// What other features and the app's shell may use of the organisation's settings.
export { GetFeatureConfigActions } from './featureConfig/featureConfig';
export { OrphanGroupActions, SetUserToGroupActions } from './groupsWithoutUsers/actions';
export { InviteUserActions } from './invitations/actions';
export { UpdateAlertBillingActions } from './notices/actions';
export { OrgUpdateActions } from './orgDetails/actions';
export { RoleListActions } from './roles/roles';
export { roleIdOf, roleNameOf } from './roles/names';
export * from './selectors';
export type * from './types';
export { userShape } from './userShape';
export { SetGroupToUserActions, UserGroupListActions } from './userGroups/userGroups';
export {
  addUserInUserList,
  BlockUserActions,
  ChangeUserRoleActions,
  deleteUserFromUserList,
  FetchUsersActions,
  RemoveUserActions,
  updateUserInUserList,
} from './users/actions';
