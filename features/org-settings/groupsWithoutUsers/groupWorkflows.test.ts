import { reloading } from '@/core/reducer';
import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { OrphanGroupActions, SetUserToGroupActions } from './actions';
import { orphanGroupListReducers, watchFetchOrphanGroupsSaga, watchSetUserToGroupSaga } from './orphanGroups';

test('a group gets its users, and the groups without any are read again', async () => {
  fakeCloud.answers('POST orgs/acme/group_user/12', {});
  const flow = startWorkflow(watchSetUserToGroupSaga);
  flow.send(
    SetUserToGroupActions.setUserToGroup({ slug: 'acme', id: '12', associate: ['ann', 'bob'], dissociate: [] }),
  );
  const put = await flow.actions();
  expect(fakeCloud.requests()).toMatchObject([{ body: { associate: ['ann', 'bob'], dissociate: [] } }]);
  expect(toastTexts(put)).toEqual(['Group user associated successfully']);
  expect(put).toContainEqual(reloading(OrphanGroupActions.getOrphanGroupList('acme')));
});

test('a group that could not get its users says so', async () => {
  fakeCloud.refuses('POST orgs/acme/group_user/12', 400, 'Group is gone');
  const flow = startWorkflow(watchSetUserToGroupSaga);
  flow.send(SetUserToGroupActions.setUserToGroup({ slug: 'acme', id: '12', associate: ['ann'], dissociate: [] }));
  expect(toastTexts(await flow.actions())).toEqual(['Group is gone']);
});

test('groups that could not be read say why', async () => {
  fakeCloud.refuses('GET orgs/acme/device_groups/check-orphan-associations', 500);
  const flow = startWorkflow(watchFetchOrphanGroupsSaga, { reducer: orphanGroupListReducers });
  flow.send(OrphanGroupActions.getOrphanGroupList('acme'));
  expect(toastTexts(await flow.actions())).toEqual([
    'Unknown error occurred while fetching the orphan group list. Please try again.',
  ]);
  expect(flow.state.status).toBe('ERROR');
});
