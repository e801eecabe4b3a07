import { call, put, takeLatest } from 'typed-redux-saga';
import { id as anyId, listOf } from '@/core/api/shape';
import { APIServices, failureText, httpGet, httpPost, safeSaga, toast } from '@/core/http';
import { readAgain } from '../readAgain';
import {
  SetGroupToUserActions,
  UserGroupListActions,
  type GroupsOfUserRequest,
  type UserGroupAssociation,
} from './actions';

const getUserGroups = (slug: string) =>
  httpGet<{ results?: unknown }>(`orgs/${slug}/user_group`, null, undefined, APIServices.DEVICE);

const setGroupToUserAPI = ({ slug, id, associate, dissociate }: GroupsOfUserRequest) =>
  httpPost(`orgs/${slug}/user_group/${id}`, { associate, dissociate }, undefined, APIServices.DEVICE);

function* fetchUserGroups({ slug }: ReturnType<typeof UserGroupListActions.getUserGroupList>) {
  const { results } = yield* call(getUserGroups, slug);
  yield* put(UserGroupListActions.usersGroupListSuccess(listOf<UserGroupAssociation>(results, { asset_id: anyId })));
}

function* fetchUserGroupsFailed(error: unknown) {
  const text = failureText(error, 'fetching the user group list');
  yield* put(UserGroupListActions.usersGroupListFailure());
  return yield* put(toast({ title: 'Error', message: text, kind: 'error' }));
}

function* setGroupToUserSaga({ payload }: ReturnType<typeof SetGroupToUserActions.setGroupToUser>) {
  yield* call(setGroupToUserAPI, payload);
  yield* put(toast({ title: 'Success', message: 'User group changed successfully', kind: 'success' }));
  yield* put(SetGroupToUserActions.setGroupToUserSuccess());
  yield* readAgain(UserGroupListActions.getUserGroupList, payload.slug);
}

function* setGroupToUserFailed() {
  yield* put(SetGroupToUserActions.setGroupToUserFailure());
}

export function* watchUsersGroupListSaga() {
  const { type } = UserGroupListActions.getUserGroupList;
  const options = { progressId: type, showProgress: true, onError: fetchUserGroupsFailed };
  yield* takeLatest(type, safeSaga(fetchUserGroups, options));
}

export function* watchSetGroupToUserSaga() {
  const { type } = SetGroupToUserActions.setGroupToUser;
  const options = { progressId: type, showProgress: true, showAPIErrorToast: true, onError: setGroupToUserFailed };
  yield* takeLatest(type, safeSaga(setGroupToUserSaga, options));
}
