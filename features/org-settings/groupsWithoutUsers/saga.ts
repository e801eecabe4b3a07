/*
 * Reads the list of orphan groups and changes which users belong to a group. Each watcher wraps a
 * worker and its failure handler in `safeSaga` and starts them with `takeLatest`, so a newer
 * request of the same type cancels the worker of the older one. A successful change of a group's
 * users asks for the list again, which joins the two flows.
 */
import { call, put, takeLatest } from 'typed-redux-saga';
import { id, listOf } from '@/core/api/shape';
import { APIServices, failureText, httpGet, httpPost, safeSaga, toast } from '@/core/http';
import { readAgain } from '../readAgain';
import { OrphanGroupActions, SetUserToGroupActions, type OrphanGroupRecord, type UsersOfGroupRequest } from './actions';

const getOrphanGroups = (slug: string) => httpGet<unknown>(`orgs/${slug}/device_groups/check-orphan-associations`);

const setUserToGroupAPI = ({ slug, id, associate, dissociate }: UsersOfGroupRequest) =>
  httpPost(`orgs/${slug}/group_user/${id}`, { associate, dissociate }, undefined, APIServices.DEVICE);

function* fetchOrphanGroups({ slug }: ReturnType<typeof OrphanGroupActions.getOrphanGroupList>) {
  const answer = yield* call(getOrphanGroups, slug);
  yield* put(OrphanGroupActions.orphanGroupListSuccess(listOf<OrphanGroupRecord>(answer, { id })));
}

function* fetchOrphanGroupsFailed(error: unknown) {
  const text = failureText(error, 'fetching the orphan group list');
  // The store and the user both learn of the failure: the ERROR status lets the screen offer a
  // retry, and the toast carries the text.
  yield* put(OrphanGroupActions.orphanGroupListFailure());
  return yield* put(toast({ title: 'Error', message: text, kind: 'error' }));
}

function* setUserToGroupSaga({ payload }: ReturnType<typeof SetUserToGroupActions.setUserToGroup>) {
  yield* call(setUserToGroupAPI, payload);
  yield* put(toast({ title: 'Success', message: 'Group user associated successfully', kind: 'success' }));
  yield* put(SetUserToGroupActions.setUserToGroupSuccess());
  // The change may have given a group its first user or taken its last one, so the list in the
  // store is out of date from here on.
  yield* readAgain(OrphanGroupActions.getOrphanGroupList, payload.slug);
}

function* setUserToGroupFailed() {
  yield* put(SetUserToGroupActions.setUserToGroupFailure());
}

export function* watchFetchOrphanGroupsSaga() {
  const { type } = OrphanGroupActions.getOrphanGroupList;
  yield* takeLatest(type, safeSaga(fetchOrphanGroups, { progressId: type, onError: fetchOrphanGroupsFailed }));
}

export function* watchSetUserToGroupSaga() {
  const { type } = SetUserToGroupActions.setUserToGroup;
  const options = { progressId: type, showProgress: true, showAPIErrorToast: true, onError: setUserToGroupFailed };
  yield* takeLatest(type, safeSaga(setUserToGroupSaga, options));
}
