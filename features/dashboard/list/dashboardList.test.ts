/*
 * Checks how the list of dashboards is loaded, chosen from and shown in the sidebar. Loading and
 * setting the default run as workflows against a fake cloud, with time moved by hand to test the
 * wait before a request. The rules for the chosen dashboard are tested on the reducer alone, by
 * folding actions over a state. The last cases turn such states into sidebar rows.
 */
import type { StoreAction } from '@/core/reducer';
import { organisationLeft } from '@/core/sagas/resetTypes';
import { OrgSelectActions } from '@/features/organisation/public';
import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { SetDefaultDashboardActions, watchsetDefaultDashboardSaga } from '../defaultDashboard/defaultDashboard';
import { activeRow, sidebarRows } from '../selection/sidebarRows';
import type { DashboardRecord } from '../types';
import {
  DashboardListActions as Actions,
  dashboardListReducer,
  type DashboardListState,
  watchDashboardListSaga,
} from './dashboardList';

const record = (name: string, is_default = false): DashboardRecord => ({ dashboard_uuid: name, name, is_default });
/**
 * A loaded state without a `slug`, as if no request had been noted. Records stay in the order
 * given, since no reducer has sorted them.
 */
const listOf = (...dashboardListData: DashboardRecord[]): DashboardListState => ({
  status: 'SUCCESS',
  dashboardListData,
  choices: 0,
});

// The second request comes at 100 ms, inside the 200 ms wait of the first, and replaces it. Only
// `beta` is given an answer here.
it('asks once for the last of several requests, and sorts what comes', async () => {
  fakeCloud.answers(
    'GET orgs/beta/dashboard/dashboard_type/admin',
    ['b', 'ä', 'C', 'a'].map(name => record(name)),
  );
  const flow = startWorkflow(watchDashboardListSaga, { reducer: dashboardListReducer });
  flow.send(Actions.getDashboardList({ slug: 'acme', role_uuid: 'admin' }));
  await flow.pass(100);
  flow.send(Actions.getDashboardList({ slug: 'beta', role_uuid: 'admin' }));
  // Brings the clock to 300 ms, which is the full wait counted from the second request.
  await flow.pass(200);
  await flow.actions();
  expect(fakeCloud.requests()).toHaveLength(1);
  // Order by `localeCompare`. A plain sort by character code would give `C, a, b, ä`.
  expect(flow.state.dashboardListData.map(({ name }) => name)).toEqual(['a', 'ä', 'b', 'C']);
});

it('asks nothing after a reset', async () => {
  const flow = startWorkflow(watchDashboardListSaga, { reducer: dashboardListReducer });
  flow.send(Actions.getDashboardList({ slug: 'acme', role_uuid: 'admin' }));
  // Still 50 ms short of the request, so the reset has to stop the wait itself. The 200 ms after
  // it would have been enough for the request to go out.
  await flow.pass(150);
  flow.send(Actions.resetState());
  await flow.pass(200);
  await flow.actions();
  expect(fakeCloud.requests()).toEqual([]);
  expect(flow.state.status).toBe('INIT');
});

describe('what was chosen', () => {
  const org = (slug: string) => OrgSelectActions.switchOrg({ name: slug, slug, org_uuid: slug });
  // Starts from no state and asks for `acme` first, because the reducer compares the slug of that
  // request with the one in `switchOrg`.
  const chosen = (uuid: string) =>
    [Actions.getDashboardList({ slug: 'acme', role_uuid: 'admin' }), Actions.updateSelectedDashboardUUID(uuid)].reduce<
      DashboardListState | undefined
    >(dashboardListReducer, undefined);
  // Folds the actions over the state with `uuid` chosen and gives back only the choice that is
  // left.
  const selectedAfter = (uuid: string, ...actions: StoreAction[]) =>
    actions.reduce(dashboardListReducer, chosen(uuid)!).selectedDashboardUUID;

  // In the link case the switch drops `d`, the link then chooses `linked`, and the reset and the
  // failure that follow must both keep it. Choosing before the switch would lose it.
  it.each([
    ['stays with the same organisation', 'd', [org('acme')], 'd'],
    ['ends with another organisation', 'd', [org('beta')], undefined],
    ['stays, when it is the list', 'list', [org('beta')], 'list'],
    [
      'of a link into another organisation outlives what is emptied and fails there',
      'd',
      [
        org('beta'),
        Actions.updateSelectedDashboardUUID('linked'),
        Actions.resetState(),
        Actions.handleGetDashboardListFailure(undefined),
      ],
      'linked',
    ],
    ['of a link stays when the organisation is left', 'linked', [organisationLeft()], 'linked'],
  ])('%s', (_, uuid, actions, left) => expect(selectedAfter(uuid, ...actions)).toBe(left));

  // The state has no slug, so it differs from `beta` and the switch empties the list, along with
  // its default `a`.
  it('never comes from the list of the organisation that was left', () => {
    const state = dashboardListReducer(listOf(record('a', true)), org('beta'));
    expect(state).toMatchObject({ status: 'INIT', dashboardListData: [] });
  });
});

it('a loaded list stays when reading it again fails', () => {
  const state = listOf(record('a'));
  // `toBe` asks for the very same object, so a copy with equal content would fail too.
  expect(dashboardListReducer(state, Actions.handleGetDashboardListFailure(''))).toBe(state);
});

it('moves the default without asking for the list again', async () => {
  fakeCloud.answers('POST orgs/acme/user_dashboard', {});
  // Two entries start as default, to show that choosing `b` clears the mark on both.
  const state = listOf(record('a', true), record('b'), record('c', true));
  const flow = startWorkflow(watchsetDefaultDashboardSaga, { reducer: dashboardListReducer, state });
  flow.send(SetDefaultDashboardActions.setDefaultDashboard({ slug: 'acme', dashboardUuid: 'b' }));
  expect(toastTexts(await flow.actions())).toEqual(['User dashboard set default successfully']);
  expect(flow.state.dashboardListData.filter(({ is_default }) => is_default).map(({ name }) => name)).toEqual(['b']);
  // From here the server refuses, so `b` at index 1 must keep the mark although `a` was asked for.
  fakeCloud.refuses('POST orgs/acme/user_dashboard', 500);
  flow.send(SetDefaultDashboardActions.setDefaultDashboard({ slug: 'acme', dashboardUuid: 'a' }));
  expect(toastTexts(await flow.actions())).toEqual(['User dashboard could not be set']);
  expect(flow.state.dashboardListData[1]?.is_default).toBe(true);
  // The answer may come when the list of another organisation is on screen.
  flow.send(Actions.updateDefaultDashboardInDashboardList('elsewhere'));
  // No entry is called `elsewhere`, so the mark must stay instead of being cleared from the whole
  // list.
  expect(flow.state.dashboardListData[1]?.is_default).toBe(true);
});

// Rows count from 0: `a`, `b` and `c` are 0 to 2, and the row for the whole list follows at 3.
// `default` finds `c`, which carries the mark, and -1 means that no row is marked.
it.each([
  ['b', 'DashboardStack', 1],
  ['list', 'DashboardListStack', 3],
  ['default', 'DashboardStack', 2],
  ['gone', 'DashboardStack', -1],
  ['b', 'AlarmsStack', -1],
])('%j on %s marks row %i', (selectedDashboardUUID, stack, row) => {
  const list = { ...listOf(record('a'), record('b'), record('c', true)), selectedDashboardUUID };
  expect(activeRow(list, stack)).toBe(row);
});

it('offers the list even where there is no dashboard, or none could be read', () => {
  expect(sidebarRows({ ...listOf(), status: 'ERROR' }).map(({ name }) => name)).toEqual(['View all']);
  expect(sidebarRows(listOf()).map(({ name }) => name)).toEqual(['View all']);
  // With no dashboards, `default` has nothing to point to, and must not mark row 0, which is now
  // the row for the whole list.
  expect(activeRow({ ...listOf(), selectedDashboardUUID: 'default' }, 'DashboardStack')).toBe(-1);
});
