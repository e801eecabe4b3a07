import { id, key, listOf } from '@/core/api/shape';
import { APIServices } from '@/core/api/services';
import { failureText } from '@/core/utils/serverMessage';
import { httpGet, httpPost } from '@/core/api/verbs';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { change, question } from '@/core/sagas/cloud';
import { OrphanGroupActions, SetUserToGroupActions, type OrphanGroupRecord } from './actions';

const groups = question({
  asks: OrphanGroupActions.getOrphanGroupList,
  answers: OrphanGroupActions.orphanGroupListSuccess,
  fails: OrphanGroupActions.orphanGroupListFailure,
  forgets: OrphanGroupActions.resetOrphanGroupList,
  send: async ({ slug }) =>
    listOf<OrphanGroupRecord>(await httpGet(`orgs/${slug}/device_groups/check-orphan-associations`), { id: key(id) }),
  tells: error => failureText(error, 'fetching the orphan group list'),
});

const association = change({
  asks: SetUserToGroupActions.setUserToGroup,
  answers: SetUserToGroupActions.setUserToGroupSuccess,
  fails: SetUserToGroupActions.setUserToGroupFailure,
  send: ({ payload: { slug, id: groupId, associate, dissociate } }) =>
    httpPost(`orgs/${slug}/group_user/${groupId}`, { associate, dissociate }, undefined, APIServices.DEVICE),
  spinner: () => SetUserToGroupActions.setUserToGroup.type,
  done: () => 'Group user associated successfully',
  tells: reasonOf,
  shownBy: ({ payload }) => [OrphanGroupActions.getOrphanGroupList(payload.slug)],
});

export const watchFetchOrphanGroupsSaga = groups.watch;
export const watchSetUserToGroupSaga = association.watch;
export const orphanGroupListReducers = groups.slice(
  { orphanGroupList: [] as readonly OrphanGroupRecord[] },
  ({ data }) => ({ orphanGroupList: data }),
);
