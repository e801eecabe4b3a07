import { listOf } from '@/core/api/shape';
import { sampleUser } from '../testing/sampleUser';
import type { OrgUserPatch } from '../types';
import { userShape } from '../userShape';
import {
  addUserInUserList,
  ChangeUserRoleActions,
  deleteUserFromUserList,
  FetchUsersActions,
  UpdateSingleUsersActions,
  updateUserInUserList,
} from './actions';
import { usersListReducers, type UsersListState } from './reducer';

const bea = sampleUser('1', { name: 'bea' });
const Adam = sampleUser('2', { name: 'Adam', email: 'first.man@acme.test' });
const cleo = sampleUser('3', { name: 'cleo', feature: { alerts: { email: true } } });

const run = (state: UsersListState | undefined, ...actions: { type: string }[]) =>
  actions.reduce<UsersListState | undefined>(usersListReducers, state)!;
const loaded = run(undefined, FetchUsersActions.usersListSuccess([bea, Adam, cleo]));
const shown = (state: UsersListState) => state.filteredUsers?.map(({ name }) => name);

test('names are in the order of the alphabet, whatever their case', () => {
  expect(shown(loaded)).toEqual(['Adam', 'bea', 'cleo']);
});

test.each([
  ['the e-mail', 'FIRST.man', ['Adam']],
  ['nothing', '', ['Adam', 'bea', 'cleo']],
  ['what only a nested record holds', 'phantom', []],
])('a search for %s', (_, text, expected) => {
  expect(shown(run(loaded, UpdateSingleUsersActions.onSearchChangeText(text)))).toEqual(expected);
});

test('one card is open at a time, and a place outside the list closes all', () => {
  const open = (...places: number[]) =>
    run(loaded, ...places.map(place => UpdateSingleUsersActions.toggleExpandCollapse(place))).filteredUsers!.flatMap(
      (user, place) => (user.isExpanded ? [place] : []),
    );
  expect(open(0, 2)).toEqual([2]);
  expect(open(1, 1)).toEqual([]);
  expect(open(1, -1)).toEqual([]);
});

test('role and notices are edited on the shown user only, until the service tells', () => {
  const edited = run(
    loaded,
    UpdateSingleUsersActions.updateUserRole('3', 'admin'),
    UpdateSingleUsersActions.updateAlertBilling('3', 'alerts', 'sms'),
    UpdateSingleUsersActions.updateAlertBilling('3', 'billing', 'sms'),
    UpdateSingleUsersActions.updateAlertBilling('3', 'roles', 'sms'),
  );
  expect(edited.filteredUsers?.[2]).toMatchObject({
    role_id: 'admin',
    feature: { alerts: { email: true, sms: true }, billing: { email: false, sms: true, app_notification: false } },
  });
  expect(edited.users).toBe(loaded.users);
});

describe('messages', () => {
  test('an added user stands first in what is shown; before a list has come nothing is added', () => {
    const dora = sampleUser('4', { name: 'Dora' });
    expect(shown(run(loaded, addUserInUserList([dora, { ...Adam, name: 'Zoe' }])))).toEqual([
      'Dora',
      'Zoe',
      'bea',
      'cleo',
    ]);
    expect(run(undefined, addUserInUserList([dora]))).toEqual({ status: 'INIT', users: [] });
  });

  const bob = addUserInUserList([sampleUser('4', { name: 'Bob' })]);
  const search = UpdateSingleUsersActions.onSearchChangeText;
  test.each([
    ['during a search stands in his place', [search('acme.test'), bob]],
    ['during a search still stands there after it', [search('acme.test'), bob, search('')]],
    ['before a search stands in his place after it', [bob, search('acme.test'), search('')]],
  ])('a user who comes %s', (_, actions) => {
    expect(shown(run(loaded, ...actions))).toEqual(['Adam', 'bea', 'Bob', 'cleo']);
  });

  test('an update is laid over the stored user and leaves the card open', () => {
    const two = {
      ...bea,
      suborgs: [
        { uuid: 'a', slug: 'a' },
        { uuid: 'b', slug: 'b' },
      ],
    };
    const state = run(
      run(undefined, FetchUsersActions.usersListSuccess([two, Adam])),
      UpdateSingleUsersActions.toggleExpandCollapse(1),
      updateUserInUserList([{ id: '1', blocked: true, suborgs: [{ uuid: 'a', slug: 'a', invite_accepted: true }] }]),
    );
    expect(state.filteredUsers?.[1]).toEqual({
      ...two,
      isExpanded: true,
      blocked: true,
      suborgs: [
        { uuid: 'a', slug: 'a', invite_accepted: true },
        { uuid: 'b', slug: 'b' },
      ],
    });
  });

  test('a told membership changes its own, wherever it stands', () => {
    const suborgs = [
      { uuid: 'a', slug: 'a', invite_accepted: true },
      { uuid: 'b', slug: 'b', invite_accepted: false },
    ];
    const [accepted, joined] = [
      { uuid: 'b', slug: 'b', invite_accepted: true },
      { uuid: 'c', slug: 'c', invite_accepted: false },
    ];
    const state = run(
      undefined,
      FetchUsersActions.usersListSuccess([{ ...bea, suborgs }]),
      updateUserInUserList([{ id: '1', suborgs: [accepted, joined] }]),
    );
    expect(state.users[0]?.suborgs).toEqual([suborgs[0], accepted, joined]);
  });

  test('a preference that the service has emptied is empty', () => {
    const told = listOf<OrgUserPatch>([{ id: '3', feature: { alerts: null } }], userShape);
    expect(run(loaded, updateUserInUserList(told)).users[2]?.feature).toEqual({ alerts: null });
  });

  test.each([
    ['the searched one is deleted', deleteUserFromUserList([{ id: '1' }]), []],
    ['another one is deleted', deleteUserFromUserList([{ id: '2' }]), ['bea']],
    ['another one is changed', updateUserInUserList([{ id: '2', blocked: true }]), ['bea']],
    ['another one comes', addUserInUserList([sampleUser('4', { name: 'Dora' })]), ['bea']],
    ['all are read again', FetchUsersActions.usersListSuccess([bea, Adam, cleo]), ['bea']],
  ])('a search stays when %s: a second press never meets somebody else', (_, message, expected) => {
    expect(shown(run(loaded, UpdateSingleUsersActions.onSearchChangeText('bea'), message))).toEqual(expected);
  });

  test('unsaved ticks stay under what others change, until the service has taken or refused them', () => {
    const { changeUserRoleFailure, changeUserRoleSuccess } = ChangeUserRoleActions;
    const ticked = run(
      loaded,
      UpdateSingleUsersActions.toggleExpandCollapse(2),
      UpdateSingleUsersActions.updateUserRole('3', 'admin'),
      UpdateSingleUsersActions.updateAlertBilling('3', 'alerts', 'sms'),
      updateUserInUserList([{ id: '3', feature: { alerts: { email: false } } }]),
      deleteUserFromUserList([{ id: '2' }]),
    );
    const alerts = { email: false, sms: true };
    expect(ticked.filteredUsers?.at(-1)).toMatchObject({ isExpanded: true, role_id: 'admin', feature: { alerts } });
    const refused = run(ticked, changeUserRoleFailure('', { payload: { slug: 'acme', userId: '3' } }));
    expect(refused.filteredUsers?.at(-1)).toMatchObject({
      role_id: cleo.role_id,
      feature: { alerts: { email: false } },
    });
    const saved = run(
      ticked,
      changeUserRoleSuccess({ userId: '3', roleId: 'admin' }),
      updateUserInUserList([{ id: '3', role_id: 'viewer' }]),
    );
    expect(saved.filteredUsers?.at(-1)).toMatchObject({ role_id: 'viewer', feature: { alerts } });
  });
});

test('an open card that is read again shows what others changed, and keeps what is edited on it', () => {
  const told = { ...cleo, blocked: true, role_id: 'admin', feature: { alerts: { email: false }, billing: {} } };
  const state = run(
    loaded,
    UpdateSingleUsersActions.toggleExpandCollapse(2),
    UpdateSingleUsersActions.updateAlertBilling('3', 'billing', 'sms'),
    FetchUsersActions.usersListSuccess([bea, Adam, told]),
  );
  expect(state.filteredUsers?.[2]).toEqual({
    ...told,
    isExpanded: true,
    feature: { alerts: { email: false }, billing: { email: false, sms: true, app_notification: false } },
  });
});

test.each([
  ['is being read', []],
  ['could not be read', [FetchUsersActions.usersListFailure()]],
])('while the list %s, messages change what is shown but never stand for the whole list', (_, outcome) => {
  const unread = run(loaded, FetchUsersActions.getUsersList('acme'), ...outcome);
  const told = run(
    unread,
    updateUserInUserList([{ id: '1', name: 'Bert' }]),
    addUserInUserList([sampleUser('4', { name: 'Dora' })]),
    deleteUserFromUserList([{ id: '2' }]),
  );
  expect([told.status, told.users, shown(told)]).toEqual([unread.status, [], ['Dora', 'Bert', 'cleo']]);
});

test('a known list follows messages also after it could not be read again', () => {
  const told = run(loaded, FetchUsersActions.usersListFailure(), deleteUserFromUserList([{ id: '2' }]));
  expect(told.users.map(({ name }) => name)).toEqual(['bea', 'cleo']);
});

test('a failed reload leaves the shown list', () => {
  const state = run(loaded, FetchUsersActions.getUsersList('acme'), FetchUsersActions.usersListFailure());
  expect(state).toMatchObject({ status: 'INIT', users: [], filteredUsers: loaded.filteredUsers });
});
