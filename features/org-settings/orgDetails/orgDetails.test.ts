import { settings } from '@/core/config/settings';
import { reloading } from '@/core/reducer';
import { OrgListActions } from '@/features/organisation/public';
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { OrgUpdateActions as Actions } from './actions';
import { orgUpdateReducer as reducer } from './reducer';
import { watchOrgUpdate } from './saga';

const company = { name: 'Device Co', slug: 'device-co' };

it('asks the organisation service, whatever the organisation is called', async () => {
  fakeCloud.answers('GET orgs/device-co', company);
  const flow = startWorkflow(watchOrgUpdate, { reducer });
  flow.send(Actions.fetchOrgDetails('device-co'));
  await flow.actions();
  expect(fakeCloud.requests()).toMatchObject([{ service: settings.HOST_API }]);
  expect(flow.state).toEqual({ status: 'SUCCESS', orgDetails: company });
});

it('odd places in the details cost nothing but themselves', async () => {
  fakeCloud.answers('GET orgs/device-co', {
    ...company,
    name: 7,
    suborgs: [null, { name: 'Nowhere' }, { name: 'Plant', slug: 'plant' }],
  });
  const flow = startWorkflow(watchOrgUpdate, { reducer });
  flow.send(Actions.fetchOrgDetails('device-co'));
  await flow.actions();
  expect(flow.state.orgDetails).toEqual({ slug: 'device-co', suborgs: [{ name: 'Plant', slug: 'plant' }] });
});

it('never stores the details of an organisation that was left', async () => {
  fakeCloud.answers('GET orgs/device-co', company);
  const flow = startWorkflow(watchOrgUpdate, { reducer });
  flow.send(Actions.fetchOrgDetails('device-co'));
  flow.send(Actions.orgDetailsReset());
  await flow.actions();
  expect(flow.state).toEqual({ status: 'INIT' });
});

it('a new name is stored, told and read into the list; a refused one leaves the details', async () => {
  fakeCloud.answers('PUT orgs/device-co', { ...company, name: 'Devices' });
  const flow = startWorkflow(watchOrgUpdate, { reducer, state: { status: 'SUCCESS', orgDetails: company } });
  flow.send(Actions.updateOrg({ name: 'Devices', url: 'devices.test', slug: 'device-co' }));
  expect((await flow.actions()).slice(2)).toMatchObject([
    Actions.updateOrgSuccess({ ...company, name: 'Devices' }),
    { notification: { message: 'Organization Updated Successfully!' } },
    reloading(OrgListActions.fetchOrgList()),
  ]);
  expect(fakeCloud.requests()).toMatchObject([{ body: { name: 'Devices', url: 'devices.test' } }]);

  fakeCloud.refuses('PUT orgs/device-co', 400, 'Taken');
  flow.send(Actions.updateOrg({ name: 'Acme', url: '', slug: 'device-co' }));
  await flow.actions();
  expect(flow.state).toEqual({ status: 'ERROR', orgDetails: { ...company, name: 'Devices' } });
});
