import { removeProgressFor } from '@/core/feedback/progress';
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { roleActions, rolesActionsOrg, rolesUpdateActions } from './actions';
import { rolesActionsOrgReducer, rolesUpdate } from './reducers';
import { watchActions, watchOrgActions, watchRolesUpdate } from './saga';
import { ROLES_ACTIONS_STATUS, ROLES_UPDATE_STATUS, type RolesActionsState } from './types';

const entry = (uuid: string, action_type: string, resource_type: string) => ({
  uuid,
  action_type,
  resource_type,
  name: uuid,
  display_name: uuid,
});
const actions = [
  entry('see', 'read', 'device'),
  entry('make', 'create', 'device'),
  entry('reboot', 'command', 'device'),
  entry('read', 'read', 'alarm'),
  entry('odd', 'read', ''),
];

const run = (...steps: { type: string }[]) =>
  [
    rolesActionsOrg.fetchRolesOrgSuccess(actions, { payload: { slug: 'acme', roleId: '7' } }),
    roleActions.fetchRolesActionsSuccess([{ action_uuid: 'see' }, { action_uuid: 'unknown' }]),
    ...steps,
  ].reduce<RolesActionsState | undefined>(rolesActionsOrgReducer, undefined)!;

const allowed = ({ rolesPermissions }: RolesActionsState) =>
  Array.isArray(rolesPermissions)
    ? []
    : Object.values(rolesPermissions.groupsResourceType)
        .flat()
        .flatMap(({ allow, uuid }) => (allow ? [uuid] : []));

test.each([
  ['as it came', [], ['see'], { total: 2, selected: 1 }],
  [
    'a whole row',
    [roleActions.resourceTypeAction('device', true)],
    ['see', 'make', 'reboot'],
    { total: 2, selected: 1 },
  ],
  ['a whole column', [roleActions.crudAllActions('read', true)], ['see', 'read'], { total: 2, selected: 2 }],
  ['one action off', [roleActions.selectAllActions('see', false)], [], { total: 2, selected: 0 }],
  [
    'one action that has no column',
    [roleActions.selectAllActions('reboot', true)],
    ['see', 'reboot'],
    { total: 2, selected: 1 },
  ],
  ['the row without a name', [roleActions.resourceTypeAction('', true)], ['see', 'odd'], { total: 2, selected: 1 }],
])('%s', (_, steps, expected, read) => {
  const state = run(...steps);
  expect(allowed(state)).toEqual(expected);
  expect(state.read).toEqual(read);
});

test('edit mode starts with the matrix and ends with a new one', () => {
  expect(run(roleActions.editRoles()).rolesPermissions).toMatchObject({ edit: true });
  expect(run(roleActions.editRoles(), roleActions.fetchRolesActionsSuccess([])).rolesPermissions).toMatchObject({
    edit: false,
  });
});

test("the organisation's actions bring the role's after them", async () => {
  fakeCloud.answers('GET orgs/acme/actions', actions);
  fakeCloud.answers('GET orgs/acme/role-actions/7', [{ action_uuid: 'make' }]);
  const flow = startWorkflow(
    function* both() {
      yield* watchOrgActions();
      yield* watchActions();
    },
    { reducer: rolesActionsOrgReducer },
  );
  flow.send(rolesActionsOrg.fetchRolesOrgList({ slug: 'acme', roleId: '7' }));
  await flow.actions();
  expect(flow.state.statusRoleActions).toBe(ROLES_ACTIONS_STATUS.READY);
  expect(allowed(flow.state)).toEqual(['make']);
});

test("a failure to read the organisation's actions leaves the role's unread and says nothing", async () => {
  fakeCloud.refuses('GET orgs/acme/actions', 500);
  const flow = startWorkflow(watchOrgActions);
  flow.send(rolesActionsOrg.fetchRolesOrgList({ slug: 'acme', roleId: '7' }));
  expect((await flow.actions()).slice(1)).toEqual([
    removeProgressFor('ORG_ACTIONS_LIST'),
    rolesActionsOrg.fetchRolesOrgFailure(),
  ]);
});

test("a role's actions are saved as they were handed over, and a refusal is told", async () => {
  fakeCloud.answers('PUT orgs/acme/role-actions/7', ['see']);
  const flow = startWorkflow(watchRolesUpdate, { reducer: rolesUpdate });
  const update = rolesUpdateActions.updateRole({ slug: 'acme', role: '7', dataActions: ['see'] });
  flow.send(update);
  expect(await flow.actions()).toContainEqual(
    expect.objectContaining({
      notification: expect.objectContaining({ message: 'Role Actions updated successfully!' }),
    }),
  );
  expect(fakeCloud.requests()).toMatchObject([{ body: { actions: ['see'] } }]);
  expect(flow.state).toEqual({ status: ROLES_UPDATE_STATUS.READY, RolesUpdateData: ['see'] });

  fakeCloud.refuses('PUT orgs/acme/role-actions/7', 400, 'No');
  flow.send(update);
  expect(await flow.actions()).toContainEqual(
    expect.objectContaining({
      notification: expect.objectContaining({ message: 'Role Actions could not be updated!' }),
    }),
  );
  expect(flow.state.status).toBe(ROLES_UPDATE_STATUS.ERROR);
});
