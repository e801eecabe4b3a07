import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { roleIdOf, roleNameOf } from './names';
import { RoleListActions, RolesDataReducer as reducer, watchRolesList } from './roles';

const { fetchRoles, fetchRolesFailure, resetState } = RoleListActions;
const roles = [
  { role_id: '2', display_name: 'User' },
  { role_id: '1', display_name: 'Admin' },
];

it('keeps the order of the service, and nothing of an organisation that was left', async () => {
  fakeCloud.answers('GET orgs/acme/roles', [{ role_id: '9', display_name: 'Owner' }]);
  fakeCloud.answers('GET orgs/beta/roles', roles);
  const flow = startWorkflow(watchRolesList, { reducer });
  flow.send(fetchRoles('acme'));
  flow.send(resetState());
  flow.send(fetchRoles('beta'));
  await flow.actions();
  expect(flow.state).toEqual({ status: 'SUCCESS', roles });
});

it('says nothing of a failure, and no role has a name then', async () => {
  fakeCloud.refuses('GET orgs/acme/roles', 500);
  const flow = startWorkflow(watchRolesList, { reducer, state: { status: 'INIT', roles: [] } });
  flow.send(fetchRoles('acme'));
  expect(await flow.actions()).toEqual([
    showProgressFor('ROLES_LIST'),
    removeProgressFor('ROLES_LIST'),
    fetchRolesFailure(),
  ]);
  expect(flow.state).toEqual({ status: 'ERROR', roles: [] });
});

it('finds names and ids both ways', () => {
  expect([roleNameOf(roles, '1'), roleNameOf(roles, 'gone'), roleNameOf(roles, undefined)]).toEqual(['Admin', '', '']);
  expect([roleIdOf(roles, 'User'), roleIdOf(roles, 'Guest')]).toEqual(['2', '']);
});
