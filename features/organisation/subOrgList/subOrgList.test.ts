/*
 * Runs the sub-organisation saga and its reducer together against a fake cloud, and checks the
 * sorting on its own. Each workflow test sets up answers by request path, sends actions and then
 * looks at the actions that came out and at the final state. An answer overtaken by a reset or a
 * newer request must leave no trace, and a failure must reach the selection as well as the list.
 */
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { OrgSelectActions } from '../selection/actions';
import { SubOrgListActions } from './actions';
import { getAtoZSortedSuborgList, subOrgListReducer, watchSubOrganisationListSaga } from './subOrganisations';

const { fetchSubOrgList, fetchSubOrgListFailure, fetchSubOrgListReset, fetchSubOrgListSuccess } = SubOrgListActions;
const subOrg = (name: string) => ({ uuid: name, name, slug: name });

it('sorts by name but leaves entries without one in place', () => {
  // By character code 'B' (66) would come before 'a' (97); the order of a language puts 'a' first.
  expect(getAtoZSortedSuborgList(['B', 'a'].map(subOrg)).map(({ name }) => name)).toEqual(['a', 'B']);
  // Both names are empty, so the comparison gives 0 and the stable sort keeps '2' before '1'.
  const nameless = [
    { uuid: '2', name: '', slug: '2' },
    { uuid: '1', name: '', slug: '1' },
  ];
  expect(getAtoZSortedSuborgList(nameless)).toEqual(nameless);
});

it('never takes the list of an organisation that was left', async () => {
  fakeCloud.answers('GET orgs/acme/suborgs', { results: [subOrg('acme')] });
  fakeCloud.answers('GET orgs/beta/suborgs', { results: [subOrg('beta')] });
  const flow = startWorkflow(watchSubOrganisationListSaga, { reducer: subOrgListReducer });
  flow.send(fetchSubOrgList('acme'));
  flow.send(fetchSubOrgListReset());
  await flow.actions();
  expect(flow.state).toEqual({ status: 'INIT', subOrgList: [] });
  flow.send(fetchSubOrgList('acme'));
  // Sent before acme's answer has been taken in, so beta's list is the one that may land.
  flow.send(fetchSubOrgList('beta'));
  expect(await flow.actions()).toContainEqual(fetchSubOrgListSuccess([subOrg('beta')]));
  expect(flow.state).toEqual({ status: 'SUCCESS', subOrgList: [subOrg('beta')] });
});

it('tells the selection of a failure', async () => {
  fakeCloud.refuses('GET orgs/acme/suborgs', 400, 'no');
  const flow = startWorkflow(watchSubOrganisationListSaga, { reducer: subOrgListReducer });
  flow.send(fetchSubOrgList('acme'));
  await flow.pass(3000);
  expect(await flow.actions()).toEqual(
    expect.arrayContaining([fetchSubOrgListFailure('no'), OrgSelectActions.switchOrgFailure('no')]),
  );
  expect(flow.state.status).toBe('ERROR');
});
