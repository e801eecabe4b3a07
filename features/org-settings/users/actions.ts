import { action } from '@/core/sagas/operation';
import type { InviteeRecord } from '../invitations/types';
import type { ChannelKey, OrgUserPatch, OrgUserRecord } from '../types';

export interface OneUserRequest {
  slug: string;
  userId: string;
}

export interface RemovalFromOrgs {
  slug: string;
  id: string;
  /** Slugs of the organisations that the user leaves. */
  orgSlugs: string[];
  /** An invitation to other organisations follows. */
  isInviteUser?: boolean;
  userInvitePayload?: InviteeRecord;
  isInvitedFromSuborg?: boolean;
}

export interface ResendInviteRequest {
  slug: string;
  reqBody: Pick<OrgUserRecord, 'role_id' | 'first_name' | 'last_name' | 'email'>;
}

export const FetchUsersActions = {
  getUsersList: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/FETCH', (payload: string) => ({ payload })),
  usersListSuccess: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/SUCCESS', (data: OrgUserRecord[]) => ({ data })),
  usersListFailure: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/FAILURE'),
  resetUserList: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/RESET'),
};

/** What the service tells of its users while the app runs. */
export const addUserInUserList = action(
  'FEATURES/ORG_SETTINGS/USERS/USER_LIST/ADD_USER_IN_USER_LIST',
  (users: OrgUserRecord[]) => ({ users }),
);
export const updateUserInUserList = action(
  'FEATURES/ORG_SETTINGS/USERS/USER_LIST/UPDATE_USER_IN_USER_LIST',
  (users: OrgUserPatch[]) => ({ users }),
);
export const deleteUserFromUserList = action(
  'FEATURES/ORG_SETTINGS/USERS/USER_LIST/DELETE_USER_FROM_USER_LIST',
  (users: { id: string }[]) => ({ users }),
);

/** Changes of what the users screen shows; the service learns of them when a sheet closes. */
export const UpdateSingleUsersActions = {
  onSearchChangeText: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/SEARCH_USER', (text: string) => ({ text })),
  toggleExpandCollapse: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/EXPAND_COLLAPSE_USER', (index: number) => ({
    index,
  })),
  updateAlertBilling: action(
    'FEATURES/ORG_SETTINGS/USERS/USER_LIST/UPDATE_ALERT_BILLING',
    (userId: string, option: string, item: ChannelKey) => ({ userId, option, item }),
  ),
  updateUserRole: action(
    'FEATURES/ORG_SETTINGS/USERS/USER_LIST/UPDATE_USER_ROLE',
    (userId: string, roleId: string) => ({ userId, roleId }),
  ),
};

export const BlockUserActions = {
  blockUser: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/BLOCK', (payload: OneUserRequest) => ({ payload })),
  blockUserSuccess: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/BLOCK/SUCCESS', (data: unknown) => ({ data })),
  blockUserFailure: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/BLOCK/FAILURE', (error: string) => ({ error })),
  unblockUser: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/UNBLOCK', (payload: OneUserRequest) => ({ payload })),
  unblockUserSuccess: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/UNBLOCK/SUCCESS', (data: unknown) => ({ data })),
  unblockUserFailure: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/UNBLOCK/FAILURE', (error: string) => ({ error })),
};

export const ChangeUserRoleActions = {
  changeUserRole: action(
    'FEATURES/ORG_SETTINGS/USERS/USER_LIST/CHANGE_ROLE',
    (payload: OneUserRequest & { roleId: string }) => ({ payload }),
  ),
  changeUserRoleSuccess: action(
    'FEATURES/ORG_SETTINGS/USERS/USER_LIST/CHANGE_ROLE/SUCCESS',
    (data: { userId: string; roleId: string }) => ({ data }),
  ),
  changeUserRoleFailure: action(
    'FEATURES/ORG_SETTINGS/USERS/USER_LIST/CHANGE_ROLE/FAILURE',
    (error: string, { payload }: { payload: OneUserRequest }) => ({ error, userId: payload.userId }),
  ),
};

export const RemoveUserActions = {
  removeUser: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/REMOVE', (payload: { slug: string; id: string }) => ({
    payload,
  })),
  removeUserSuccess: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/REMOVE/SUCCESS'),
  removeUserFailure: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/REMOVE/FAILURE', (error: string) => ({ error })),
};

export const ResendUserInviteActions = {
  resendUserInvite: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/RESEND_INVITE', (payload: ResendInviteRequest) => ({
    payload,
  })),
  resendUserInviteSuccess: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/RESEND_INVITE/SUCCESS', (data: unknown) => ({
    data,
  })),
  resendUserInviteFailure: action('FEATURES/ORG_SETTINGS/USERS/USER_LIST/RESEND_INVITE/FAILURE', (error: string) => ({
    error,
  })),
};

export const RemoveUserFromSubOrgActions = {
  removeUserFromSubOrg: action('FEATURES/ORG_SETTINGS/USERS/REMOVE_USER_FROM_SUBORG', (payload: RemovalFromOrgs) => ({
    payload,
  })),
  removeUserFromSubOrgSuccess: action(
    'FEATURES/ORG_SETTINGS/USERS/REMOVE_USER_FROM_SUB_ORG/SUCCESS',
    (_: unknown, { payload }: { payload: RemovalFromOrgs }) => ({ removal: payload }),
  ),
  removeUserFromSubOrgFailure: action('FEATURES/ORG_SETTINGS/USERS/REMOVE_USER_FROM_SUB_ORG/FAILURE'),
};

export const UserListActionTypes = {
  FETCH_USERS_LIST: FetchUsersActions.getUsersList.type,
  USERS_LIST_SUCCESS: FetchUsersActions.usersListSuccess.type,
  USERS_LIST_FAILURE: FetchUsersActions.usersListFailure.type,
  USER_LIST_RESET: FetchUsersActions.resetUserList.type,
  ADD_USER_IN_USER_LIST: addUserInUserList.type,
  UPDATE_USER_IN_USER_LIST: updateUserInUserList.type,
  DELETE_USER_FROM_USER_LIST: deleteUserFromUserList.type,
  SEARCH_USER: UpdateSingleUsersActions.onSearchChangeText.type,
  EXPAND_COLLAPSE_USER: UpdateSingleUsersActions.toggleExpandCollapse.type,
  UPDATE_ALERT_BILLING: UpdateSingleUsersActions.updateAlertBilling.type,
  UPDATE_USER_ROLE: UpdateSingleUsersActions.updateUserRole.type,
  BLOCK_USER: BlockUserActions.blockUser.type,
  BLOCK_USER_SUCCESS: BlockUserActions.blockUserSuccess.type,
  BLOCK_USER_FAILURE: BlockUserActions.blockUserFailure.type,
  UNBLOCK_USER: BlockUserActions.unblockUser.type,
  UNBLOCK_USER_SUCCESS: BlockUserActions.unblockUserSuccess.type,
  UNBLOCK_USER_FAILURE: BlockUserActions.unblockUserFailure.type,
  CHANGE_ROLE: ChangeUserRoleActions.changeUserRole.type,
  CHANGE_ROLE_SUCCESS: ChangeUserRoleActions.changeUserRoleSuccess.type,
  CHANGE_ROLE_FAILURE: ChangeUserRoleActions.changeUserRoleFailure.type,
  REMOVE_USER: RemoveUserActions.removeUser.type,
  REMOVE_USER_SUCCESS: RemoveUserActions.removeUserSuccess.type,
  REMOVE_USER_FAILURE: RemoveUserActions.removeUserFailure.type,
  RESEND_INVITE: ResendUserInviteActions.resendUserInvite.type,
  RESEND_INVITE_SUCCESS: ResendUserInviteActions.resendUserInviteSuccess.type,
  RESEND_INVITE_FAILURE: ResendUserInviteActions.resendUserInviteFailure.type,
  REMOVE_USER_FROM_SUB_ORG: RemoveUserFromSubOrgActions.removeUserFromSubOrg.type,
  REMOVE_USER_FROM_SUB_ORG_SUCCESS: RemoveUserFromSubOrgActions.removeUserFromSubOrgSuccess.type,
  REMOVE_USER_FROM_SUB_ORG_FAILURE: RemoveUserFromSubOrgActions.removeUserFromSubOrgFailure.type,
  CHANGE_NOTIFICATION: 'FEATURES/ORG_SETTINGS/USERS/USER_LIST/CHANGE_NOTIFICATION_ALERT_BILLING',
} as const;
