import { combineReducers } from 'redux';
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { OrgListActions } from '../orgList/actions';
import { orgCreateActions, subOrgCreateActions } from './actions';
import { CREATE_ORG_STATUS, CREATE_SUB_ORG_STATUS, orgCreate, subOrgCreate } from './reducer';
import { createsuborgrules } from './rules';
import { watchCreateOrgRequest, watchCreateSubOrgRequest } from './sagas/watcher';

const reducer = combineReducers({ orgCreate, subOrgCreate });
const types = (actions: { type: string }[]) => actions.map(({ type }) => type);

it('hands a new organisation in and leaves the list alone', async () => {
  fakeCloud.answers('POST orgs', { accepted: true });
  const flow = startWorkflow(watchCreateOrgRequest, { reducer });
  flow.send(orgCreateActions.createOrg({ org_name: 'Gamma', slug: 'gamma', country_code: 'NL' }));
  const put = await flow.actions();
  expect(put).toContainEqual(orgCreateActions.createOrgSuccess({ accepted: true }));
  expect(types(put)).not.toContain(OrgListActions.fetchOrgList.type);
  expect(fakeCloud.requests()).toMatchObject([{ path: 'orgs', body: { name: 'Gamma', slug: 'gamma', country_code: 'NL' } }]);
  expect(flow.state.orgCreate.status).toBe(CREATE_ORG_STATUS.SUCCESS);
});

it('fetches the list once after a new sub-organisation', async () => {
  fakeCloud.answers('POST orgs/acme/suborgs', {});
  const flow = startWorkflow(watchCreateSubOrgRequest, { reducer });
  flow.send(subOrgCreateActions.initSubOrg('Acme'));
  flow.send(subOrgCreateActions.createSubOrg({ orgSlug: 'acme', subOrgName: 'Plant 3', subOrgSlug: 'plant_3' }));
  expect(types(await flow.actions()).filter(type => type === OrgListActions.fetchOrgList.type)).toHaveLength(1);
  expect(fakeCloud.requests()).toMatchObject([{ body: { name: 'Plant 3', slug: 'plant_3' } }]);
  expect(flow.state.subOrgCreate).toEqual({ status: CREATE_SUB_ORG_STATUS.SUCCESS, org: 'Acme' });
});

it('says so when a sub-organisation was refused', async () => {
  fakeCloud.refuses('POST orgs/acme/suborgs', 400, 'Exists');
  const flow = startWorkflow(watchCreateSubOrgRequest, { reducer });
  flow.send(subOrgCreateActions.createSubOrg({ orgSlug: 'acme', subOrgName: 'Plant 3', subOrgSlug: 'plant_3' }));
  expect(await flow.actions()).toContainEqual(expect.objectContaining({ notification: expect.objectContaining({ message: 'Exists' }) }));
  expect(flow.state.subOrgCreate.status).toBe(CREATE_SUB_ORG_STATUS.ERROR);
});

describe('a short name', () => {
  const { validate } = createsuborgrules.subOrgSlug;

  it('is taken when the service knows it', async () => {
    fakeCloud.answers('GET orgs/plant_1/exists', { status: true });
    fakeCloud.answers('GET orgs/plant_3/exists', { status: false });
    expect(await validate('plant_1')).toBe('Short name is already used');
    expect(await validate('plant_3')).toBeUndefined();
  });

  it.each(['../users', 'plant-1', 'a b', ''])('never reaches the service as %p', async name => {
    await validate(name);
    expect(fakeCloud.requests()).toEqual([]);
  });
});
