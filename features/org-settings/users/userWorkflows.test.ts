import { settings } from '@/core/config/settings';
import { reloading } from '@/core/reducer';
import { organisationLeft } from '@/core/sagas/resetTypes';
import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { InviteUserActions } from '../invitations/actions';
import { watchInviteUser } from '../invitations/saga';
import type { InviteeRecord } from '../invitations/types';
import { UpdateAlertBillingActions } from '../notices/actions';
import { watchAlertBillingUpdateSaga } from '../notices/notices';
import { sampleUser } from '../testing/sampleUser';
import {
  BlockUserActions,
  ChangeUserRoleActions,
  deleteUserFromUserList,
  FetchUsersActions,
  RemoveUserFromSubOrgActions,
  type RemovalFromOrgs,
  UpdateSingleUsersActions,
  updateUserInUserList,
} from './actions';
import { usersListReducers } from './reducer';
import { watchBlockUser, watchChangeRole, watchFetchUsers, watchRemoveUserFromSubOrgSaga } from './saga';

const usersPath = (slug: string): `GET ${string}` => `GET orgs/${slug}/users?page=1&page_size=1000&all_users=true`;
const types = (actions: { type: string }[]) => actions.map(({ type }) => type);

const invitee: InviteeRecord = {
  firstName: 'Ann',
  lastName: 'van Dam',
  email: 'ann@acme.test',
  userRole: 'viewer',
  slug: 'acme',
  orgSlugs: ['plant_2'],
};

test('an answer for the organisation that was left never enters the list', async () => {
  fakeCloud.answers(usersPath('acme'), { results: [sampleUser('1')] });
  fakeCloud.answers(usersPath('beta'), { results: [sampleUser('2')] });
  const flow = startWorkflow(watchFetchUsers, { reducer: usersListReducers });
  flow.send(FetchUsersActions.getUsersList('acme'));
  flow.send(FetchUsersActions.resetUserList());
  flow.send(FetchUsersActions.getUsersList('beta'));
  await flow.actions();
  expect(flow.state.users.map(({ id }) => id)).toEqual(['2']);
});

test('what is told of users while their list is on its way outlives the older answer', async () => {
  fakeCloud.answers(usersPath('acme'), { results: [sampleUser('1'), sampleUser('2')] });
  const flow = startWorkflow(watchFetchUsers, { reducer: usersListReducers });
  flow.send(FetchUsersActions.getUsersList('acme'));
  flow.send(updateUserInUserList([{ id: '1', name: 'New name' }]));
  flow.send(deleteUserFromUserList([{ id: '2' }]));
  await flow.actions();
  expect(flow.state.users).toEqual([{ ...sampleUser('1'), name: 'New name' }]);
});

test('blocking: what the service refuses is said, and the spinner goes', async () => {
  fakeCloud.refuses('POST orgs/acme/users/1/block', 400, 'Last administrator');
  const flow = startWorkflow(watchBlockUser);
  flow.send(BlockUserActions.blockUser({ slug: 'acme', userId: '1' }));
  const put = await flow.actions();
  expect(toastTexts(put)).toEqual(['Error while blocking the user: Last administrator. Please try again.']);
  expect(types(put).join()).toContain('REMOVE_PROGRESS');
  expect(types(put)).toContain(BlockUserActions.blockUserFailure.type);
});

test('a role that the service refuses leaves the card', async () => {
  fakeCloud.refuses('POST orgs/acme/users/1/change_role', 400, 'Last administrator');
  const known = sampleUser('1', { role_id: 'admin' });
  const flow = startWorkflow(watchChangeRole, {
    reducer: usersListReducers,
    state: { status: 'SUCCESS', users: [known], filteredUsers: [{ ...known, isExpanded: true }] },
  });
  flow.send(UpdateSingleUsersActions.updateUserRole('1', 'viewer'));
  flow.send(ChangeUserRoleActions.changeUserRole({ slug: 'acme', userId: '1', roleId: 'viewer' }));
  await flow.actions();
  expect(flow.state.filteredUsers).toEqual([{ ...known, isExpanded: true }]);
});

test('notices: the channels go out as they stand, and the outcome is stored before it is told', async () => {
  fakeCloud.answers('POST orgs/acme/users/1/notification', { saved: true });
  const flow = startWorkflow(watchAlertBillingUpdateSaga);
  const reqBody = { userId: '1', feature: 'billing', email: true, sms: false } as const;
  const request = UpdateAlertBillingActions.updateAlertBilling({ slug: 'acme', reqBody });
  flow.send(request);
  expect((await flow.actions()).slice(2, 4)).toMatchObject([
    UpdateAlertBillingActions.updateAlertBillingSuccess({ saved: true }, request),
    { notification: { message: 'User notifications updated successfully!' } },
  ]);
  expect(fakeCloud.requests()).toMatchObject([{ body: { feature: 'billing', email: true, sms: false } }]);
});

describe('removal from organisations', () => {
  const removal: RemovalFromOrgs = { slug: 'acme', id: '1', orgSlugs: ['device_lab', 'plant_1'] };
  const call = 'DELETE orgs/acme/users/1?slugs=device_lab,plant_1';

  test('goes to the organisation service, whatever the slugs are called', async () => {
    fakeCloud.answers(call, {});
    const flow = startWorkflow(watchRemoveUserFromSubOrgSaga);
    flow.send(RemoveUserFromSubOrgActions.removeUserFromSubOrg(removal));
    const put = await flow.actions();
    expect(fakeCloud.requests()).toMatchObject([{ service: settings.HOST_API }]);
    expect(toastTexts(put)).toEqual(['User successfully removed from the orgs.']);
    expect(put).toContainEqual(reloading(FetchUsersActions.getUsersList('acme')));
  });

  test('reads no list again once the user works elsewhere', async () => {
    fakeCloud.answers(call, {});
    const flow = startWorkflow(watchRemoveUserFromSubOrgSaga);
    flow.send(RemoveUserFromSubOrgActions.removeUserFromSubOrg(removal));
    flow.send(organisationLeft());
    const put = await flow.actions();
    expect(toastTexts(put)).toEqual(['User successfully removed from the orgs.']);
    expect(types(put)).not.toContain(FetchUsersActions.getUsersList.type);
  });

  test('is followed by the invitation when one was asked for', async () => {
    fakeCloud.answers(call, {});
    const flow = startWorkflow(watchRemoveUserFromSubOrgSaga);
    const swap = { ...removal, isInviteUser: true, userInvitePayload: invitee, isInvitedFromSuborg: false };
    flow.send(RemoveUserFromSubOrgActions.removeUserFromSubOrg(swap));
    const put = await flow.actions();
    expect(put).toContainEqual(InviteUserActions.inviteUser({ invitee, isInvitedFromSuborg: false }));
    expect(toastTexts(put)).toEqual([]);
  });
});

describe('invitation', () => {
  test('from a sub-organisation says so to the service', async () => {
    fakeCloud.answers('POST orgs/acme/users/invite?called_from_suborg=True', {});
    const flow = startWorkflow(watchInviteUser);
    flow.send(InviteUserActions.inviteUser({ invitee, isInvitedFromSuborg: true }));
    expect(toastTexts(await flow.actions())).toEqual(['User invited successfully']);
    expect(fakeCloud.requests()).toMatchObject([
      {
        body: {
          email: 'ann@acme.test',
          slugs: ['plant_2'],
          role_id: 'viewer',
          first_name: 'Ann',
          last_name: 'van Dam',
        },
      },
    ]);
  });

  test('that fails removes nobody', async () => {
    fakeCloud.refuses('POST orgs/acme/users/invite', 500, '');
    const flow = startWorkflow(watchInviteUser);
    flow.send(InviteUserActions.inviteUser({ invitee, isRemoveSubOrgs: true, id: '1', subOrgs: ['plant_1'] }));
    const put = await flow.actions();
    expect(toastTexts(put)).toEqual(['Failed to invite User']);
    expect(types(put)).not.toContain(RemoveUserFromSubOrgActions.removeUserFromSubOrg.type);
  });
});
