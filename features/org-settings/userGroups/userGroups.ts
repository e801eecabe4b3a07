// Which groups of sensors each user belongs to.
import { id as anyId, key, resultsOf } from '@/core/api/shape';
import { APIServices } from '@/core/api/services';
import { failureText } from '@/core/utils/serverMessage';
import { httpGet, httpPost } from '@/core/api/verbs';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { change, question } from '@/core/sagas/cloud';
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

const users = 'FEATURES/ORG_SETTINGS/USERS';

export const UserGroupListActions = {
  getUserGroupList: action(`${users}/FETCH_USER_GROUP_LIST`, (slug: string) => ({ slug })),
  usersGroupListSuccess: action(`${users}/USER_GROUP_LIST/SUCCESS`, (data: UserGroupAssociation[]) => ({ data })),
  usersGroupListFailure: action(`${users}/USER_GROUP_LIST/FAILURE`),
  resetUserGroupList: action(`${users}/USER_GROUP_LIST/RESET`),
};

export const SetGroupToUserActions = {
  setGroupToUser: action(`${users}/SET_GROUP_TO_USER`, (payload: GroupsOfUserRequest) => ({ payload })),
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

const groups = question({
  asks: UserGroupListActions.getUserGroupList,
  answers: UserGroupListActions.usersGroupListSuccess,
  fails: UserGroupListActions.usersGroupListFailure,
  forgets: UserGroupListActions.resetUserGroupList,
  send: async ({ slug }) =>
    resultsOf<UserGroupAssociation>(await httpGet(`orgs/${slug}/user_group`, null, undefined, APIServices.DEVICE), {
      asset_id: key(anyId),
    }),
  spinner: () => UserGroupListActions.getUserGroupList.type,
  tells: error => failureText(error, 'fetching the user group list'),
});

const setting = change({
  asks: SetGroupToUserActions.setGroupToUser,
  answers: SetGroupToUserActions.setGroupToUserSuccess,
  fails: SetGroupToUserActions.setGroupToUserFailure,
  send: ({ payload: { slug, id, associate, dissociate } }) =>
    httpPost(`orgs/${slug}/user_group/${id}`, { associate, dissociate }, undefined, APIServices.DEVICE),
  spinner: () => SetGroupToUserActions.setGroupToUser.type,
  done: () => 'User group changed successfully',
  tells: reasonOf,
  shownBy: ({ payload }) => [UserGroupListActions.getUserGroupList(payload.slug)],
});

export const watchUsersGroupListSaga = groups.watch;
export const watchSetGroupToUserSaga = setting.watch;
export const userGroupListReducer = groups.slice(
  { userGroupList: [] as readonly UserGroupAssociation[] },
  ({ data }) => ({
    userGroupList: data,
  }),
);
