import { reloading } from '@/core/reducer';
import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { SetGroupToUserActions, UserGroupListActions } from './userGroups';
import { userGroupListReducer } from './userGroups';
import { watchSetGroupToUserSaga, watchUsersGroupListSaga } from './userGroups';

const groups = [{ user_uuid: 'ann', asset_id: 12 }];

test("a list that can't be read again stays, and the reason is said", async () => {
  const flow = startWorkflow(watchUsersGroupListSaga, { reducer: userGroupListReducer });
  fakeCloud.answers('GET orgs/acme/user_group', { results: groups });
  flow.send(UserGroupListActions.getUserGroupList('acme'));
  await flow.actions();
  fakeCloud.refuses('GET orgs/acme/user_group', 400, 'Too many users');
  flow.send(UserGroupListActions.getUserGroupList('acme'));
  expect(toastTexts(await flow.actions())).toEqual([
    'Error while fetching the user group list: Too many users. Please try again.',
  ]);
  expect(flow.state).toEqual({ status: 'ERROR', userGroupList: groups });
});

describe('groups of a user', () => {
  const change = { slug: 'acme', id: 'ann', associate: ['12'], dissociate: ['7'] };

  test('are changed in one request, and then read again', async () => {
    fakeCloud.answers('POST orgs/acme/user_group/ann', {});
    const flow = startWorkflow(watchSetGroupToUserSaga);
    flow.send(SetGroupToUserActions.setGroupToUser(change));
    const put = await flow.actions();
    expect(fakeCloud.requests()).toMatchObject([{ body: { associate: ['12'], dissociate: ['7'] } }]);
    expect(toastTexts(put)).toEqual(['User group changed successfully']);
    expect(put).toContainEqual(reloading(UserGroupListActions.getUserGroupList('acme')));
  });

  test('that could not be changed say so, and what the cloud has is read again', async () => {
    fakeCloud.refuses('POST orgs/acme/user_group/ann', 500, '');
    const flow = startWorkflow(watchSetGroupToUserSaga);
    flow.send(SetGroupToUserActions.setGroupToUser(change));
    const put = await flow.actions();
    expect(toastTexts(put)).toEqual(['Internal Server Error']);
    expect(put).toContainEqual(SetGroupToUserActions.setGroupToUserFailure());
    expect(put).toContainEqual(reloading(UserGroupListActions.getUserGroupList('acme')));
  });
});
