import { rootReducer } from '@/app/store/rootReducer';
import type { StoreAction } from '@/core/reducer';
import { deleteUserFromUserList, FetchUsersActions, updateUserInUserList } from '@/features/org-settings/public';
import { OrgListActions, OrgSelectActions, UserSelfActions } from '@/features/organisation/public';
import { startWorkflow } from '@/test/workflow';
import { watchOwnRecord } from './ownRecord';

const user = (id: string, email: string) => ({ id, email, name: id }) as never;

const all = [user('1', 'ada@acme.test'), user('2', 'bob@acme.test')];

const answerTo = async (message: StoreAction, users = all) => {
  const state = [
    OrgSelectActions.switchOrgSuccess({ name: 'Acme', slug: 'acme' }),
    UserSelfActions.fetchSelfSuccess({ email: 'Ada@acme.test' }),
    FetchUsersActions.usersListSuccess(users),
  ].reduce<ReturnType<typeof rootReducer> | undefined>(rootReducer, undefined);
  const flow = startWorkflow(watchOwnRecord, { reducer: rootReducer, state });
  flow.send(message);
  return (await flow.actions()).map(({ type }) => type);
};

const both = [UserSelfActions.fetchSelf.type, OrgListActions.fetchOrgList.type];

it.each([
  ['his own record changes', updateUserInUserList([{ id: '1', role_id: 'viewer' }]), both],
  ["a colleague's changes", updateUserInUserList([{ id: '2', role_id: 'viewer' }]), []],
  ['he is taken out', deleteUserFromUserList([{ id: '1' }]), [OrgListActions.fetchOrgList.type]],
  ['a colleague is taken out', deleteUserFromUserList([{ id: '2' }]), []],
])('when %s', async (_, message, asked) => expect(await answerTo(message)).toEqual(asked));

it('whoever may not see the users hears of his new role, too', async () => {
  const message = updateUserInUserList([{ id: '1', role_id: 'viewer' }]);
  expect(await answerTo(message, [])).toEqual(both);
});
