/*
 * Follows a switch through saga and reducer with a service that answers late or refuses, then
 * checks the remaining states and the label that belongs to each status.
 */
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { OrgSelectActions } from './actions';
import { getSelectedOrgName } from './getSelectedOrgName';
import { orgSelector } from './reducer';
import { watchOrgSelectorSaga } from './saga';

const plant = { name: 'Plant 1', slug: 'plant_1', parentOrg: { name: 'Acme', slug: 'acme', org_uuid: 'a' } };
const { noOrgFound, selectOrg, switchOrg } = OrgSelectActions;

it('shows the new choice at once and is ready when the service has been told', async () => {
  let tellTheService = (_answer: unknown): void => undefined;
  // The promise hands its `resolve` to the test, which thus decides when the service answers.
  // Until then the request hangs, and the state in between can be looked at.
  fakeCloud.answers('POST orgs/plant_1/mark_last_switch_to', () => new Promise(resolve => (tellTheService = resolve)));
  const flow = startWorkflow(watchOrgSelectorSaga, { reducer: orgSelector });
  flow.send(switchOrg(plant));
  // Lets the saga run up to the request; before that `tellTheService` is still the empty function.
  await flow.actions();
  expect(flow.state).toEqual({ status: 'UPDATING_SELECTION', selectedOrg: plant });
  expect(fakeCloud.requests()).toMatchObject([{ method: 'POST', body: {} }]);
  tellTheService({});
  await flow.actions();
  expect(flow.state).toEqual({ status: 'READY', selectedOrg: plant });
});

it('keeps the choice when the report fails, without another try', async () => {
  fakeCloud.refuses('POST orgs/plant_1/mark_last_switch_to', 500);
  const flow = startWorkflow(watchOrgSelectorSaga, { reducer: orgSelector });
  flow.send(switchOrg(plant));
  await flow.actions();
  // ERROR comes with the new entry, not with null: a failed report doesn't undo the choice.
  expect(flow.state).toEqual({ status: 'ERROR', selectedOrg: plant });
  expect(fakeCloud.requests()).toHaveLength(1);
});

it('knows the user who has no organisation and the one who is to choose', () => {
  // Both actions leave the entry alone, so from the initial state it stays null.
  expect(orgSelector(undefined, noOrgFound())).toEqual({ status: 'NO_ORG_FOUND', selectedOrg: null });
  expect(orgSelector(undefined, selectOrg()).status).toBe('SELECT');
});

// A name is given in nearly all rows to show that it is ignored outside READY. READY without one
// gives an empty label, and the last two rows reach the default branch.
it.each([
  ['READY', 'Acme', 'Acme'],
  ['READY', undefined, ''],
  ['SELECT', 'Acme', 'Select Org'],
  ['UNKNOWN', 'Acme', 'Select Org'],
  ['ERROR', 'Acme', 'Error'],
  ['UPDATING_SELECTION', 'Acme', 'Loading'],
  ['NO_ORG_FOUND', 'Acme', 'Loading'],
] as const)('labels %s with the name %s as "%s"', (status, name, label) =>
  expect(getSelectedOrgName(status, name)).toBe(label),
);
