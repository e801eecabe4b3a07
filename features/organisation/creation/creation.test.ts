/*
 * Runs the two creation watchers against a fake service with the real reducers, and the form rules
 * through a real react-hook-form control. The workflow tests prepare an answer, send actions, wait
 * for what the watcher puts, and then compare requests and state. The rule tests look at the
 * message a field ends up with and at whether the service was asked.
 */
import { createFormControl } from 'react-hook-form';
import { combineReducers } from 'redux';
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { OrgListActions } from '../orgList/actions';
import { orgCreateActions, subOrgCreateActions } from './actions';
import { CREATE_ORG_STATUS, CREATE_SUB_ORG_STATUS, orgCreate, subOrgCreate } from './reducer';
import { createsuborgrules } from './rules';
import { watchCreateOrgRequest, watchCreateSubOrgRequest } from './saga';

const reducer = combineReducers({ orgCreate, subOrgCreate });
const types = (actions: { type: string }[]) => actions.map(({ type }) => type);

it('hands a new organisation in and leaves the list alone', async () => {
  fakeCloud.answers('POST orgs', { accepted: true });
  const flow = startWorkflow(watchCreateOrgRequest, { reducer });
  flow.send(orgCreateActions.createOrg({ org_name: 'Gamma', slug: 'gamma', country_code: 'NL' }));
  const put = await flow.actions();
  expect(put).toContainEqual(orgCreateActions.createOrgSuccess({ accepted: true }));
  // The service has only accepted the request at this point, and the organisation is made later. A
  // fetch of the list would not show it yet.
  expect(types(put)).not.toContain(OrgListActions.fetchOrgList.type);
  expect(fakeCloud.requests()).toMatchObject([
    { path: 'orgs', body: { name: 'Gamma', slug: 'gamma', country_code: 'NL' } },
  ]);
  expect(flow.state.orgCreate.status).toBe(CREATE_ORG_STATUS.SUCCESS);
});

it('fetches the list once after a new sub-organisation', async () => {
  fakeCloud.answers('POST orgs/acme/suborgs', {});
  const flow = startWorkflow(watchCreateSubOrgRequest, { reducer });
  // 'Acme' is sent once, here. The last expectation finds it still in `org`, which shows that the
  // creating and success steps both carry it along.
  flow.send(subOrgCreateActions.initSubOrg('Acme'));
  flow.send(subOrgCreateActions.createSubOrg({ orgSlug: 'acme', subOrgName: 'Plant 3', subOrgSlug: 'plant_3' }));
  // Counting the matching actions also catches a second fetch, which a plain `toContain` would let
  // through.
  expect(types(await flow.actions()).filter(type => type === OrgListActions.fetchOrgList.type)).toHaveLength(1);
  expect(fakeCloud.requests()).toMatchObject([{ body: { name: 'Plant 3', slug: 'plant_3' } }]);
  expect(flow.state.subOrgCreate).toEqual({ status: CREATE_SUB_ORG_STATUS.SUCCESS, org: 'Acme' });
});

it('says so when a sub-organisation was refused', async () => {
  fakeCloud.refuses('POST orgs/acme/suborgs', 400, 'Exists');
  const flow = startWorkflow(watchCreateSubOrgRequest, { reducer });
  flow.send(subOrgCreateActions.createSubOrg({ orgSlug: 'acme', subOrgName: 'Plant 3', subOrgSlug: 'plant_3' }));
  // The service's own text, 'Exists', has to reach the user, so a fixed message for failures would
  // break this test.
  expect(await flow.actions()).toContainEqual(
    expect.objectContaining({ notification: expect.objectContaining({ message: 'Exists' }) }),
  );
  expect(flow.state.subOrgCreate.status).toBe(CREATE_SUB_ORG_STATUS.ERROR);
});

describe('the form of a new sub-organisation', () => {
  // Validates one field on its own and returns its error message, or undefined if the rules accept
  // the text. `setValue` doesn't validate unless told to, hence the explicit `trigger`, which is
  // awaited because the short name's rule is asynchronous.
  const complaint = async (field: keyof typeof createsuborgrules, text: string) => {
    const { register, setValue, trigger, getFieldState } = createFormControl({
      defaultValues: { subOrgName: '', subOrgSlug: '' },
    });
    register(field, createsuborgrules[field]);
    setValue(field, text);
    await trigger(field);
    return getFieldState(field).error?.message;
  };

  // The lengths sit at the limits: 64 characters pass and 65 fail, 'P1' is one short of 3, 'plant'
  // one short of 6, and 21 is one over 20. 'plant-1' has 7 characters, so its hyphen is the only
  // thing wrong with it.
  it.each([
    ['subOrgName', '', 'Sub organization name is required'],
    ['subOrgName', 'P1', 'Minimum 3 characters are required'],
    ['subOrgName', 'P'.repeat(65), 'Maximum 64 characters are allowed'],
    ['subOrgName', 'P'.repeat(64), undefined],
    ['subOrgSlug', '', 'Short name is required'],
    ['subOrgSlug', 'plant', 'Minimum 6 characters are required'],
    ['subOrgSlug', 'p'.repeat(21), 'Maximum 20 characters are allowed'],
    ['subOrgSlug', 'plant-1', 'Only alphanumeric characters and underscore are allowed'],
  ] as const)('answers %s "%s" with %p, without asking the service', async (field, text, expected) => {
    expect(await complaint(field, text)).toBe(expected);
    // By default react-hook-form stops at the first broken rule and runs `validate` last. 'plant'
    // fits the pattern, so it is the length rule that prevents a request here.
    expect(fakeCloud.requests()).toEqual([]);
  });

  it('refuses a short name that the service knows', async () => {
    fakeCloud.answers('GET orgs/plant_1/exists', { status: true });
    fakeCloud.answers('GET orgs/Plant_3/exists', { status: false });
    expect(await complaint('subOrgSlug', 'plant_1')).toBe('Short name is already used');
    expect(await complaint('subOrgSlug', 'Plant_3')).toBeUndefined();
  });

  // Calls `validate` directly, past the pattern rule that would stop these names in a form. That
  // way the pattern check inside `validate` is tested by itself.
  it.each(['../users', 'a b/suborgs'])('never lets %p into an address', async name => {
    await createsuborgrules.subOrgSlug.validate(name);
    expect(fakeCloud.requests()).toEqual([]);
  });
});
