import { action } from '@/core/sagas/operation';

export interface UserGroupAssociation {
  user_uuid: string;
  /** Id of a group of sensors. */
  asset_id: number | string;
}

export interface GroupsOfUserRequest {
  slug: string;
  /** The user's id. */
  id: string;
  /** Ids of the groups that the user joins and leaves. */
  associate: string[];
  dissociate: string[];
}

export const UserGroupListActions = {
  getUserGroupList: action('FEATURES/ORG_SETTINGS/USERS/FETCH_USER_GROUP_LIST', (slug: string) => ({ slug })),
  usersGroupListSuccess: action(
    'FEATURES/ORG_SETTINGS/USERS/USER_GROUP_LIST/SUCCESS',
    (data: UserGroupAssociation[]) => ({ data }),
  ),
  usersGroupListFailure: action('FEATURES/ORG_SETTINGS/USERS/USER_GROUP_LIST/FAILURE'),
  resetUserGroupList: action('FEATURES/ORG_SETTINGS/USERS/USER_GROUP_LIST/RESET'),
};

export const SetGroupToUserActions = {
  setGroupToUser: action('FEATURES/ORG_SETTINGS/USERS/SET_GROUP_TO_USER', (payload: GroupsOfUserRequest) => ({
    payload,
  })),
  setGroupToUserSuccess: action('FEATURES/ORG_SETTINGS/USER/SET_GROUP_TO_USER/SUCCESS'),
  setGroupToUserFailure: action('FEATURES/ORG_SETTINGS/USER/SET_GROUP_TO_USER/FAILURE'),
};

export const UserGroupListActionTypes = {
  FETCH_USER_GROUP_LIST: UserGroupListActions.getUserGroupList.type,
  USER_GROUP_LIST_SUCCESS: UserGroupListActions.usersGroupListSuccess.type,
  USER_GROUP_LIST_FAILURE: UserGroupListActions.usersGroupListFailure.type,
  USER_GROUP_LIST_RESET: UserGroupListActions.resetUserGroupList.type,
} as const;

export const SetGroupToUserActionTypes = {
  SET_GROUP_TO_USER: SetGroupToUserActions.setGroupToUser.type,
  SET_GROUP_TO_USER_SUCCESS: SetGroupToUserActions.setGroupToUserSuccess.type,
  SET_GROUP_TO_USER_FAILURE: SetGroupToUserActions.setGroupToUserFailure.type,
} as const;
