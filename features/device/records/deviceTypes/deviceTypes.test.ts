import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { GetDeviceTypeActions } from './deviceTypes';
import { deviceType } from './deviceTypes';
import { watchDeviceTypeSaga } from './deviceTypes';

const { getDeviceTypes, resetDeviceTypeState } = GetDeviceTypeActions;
const korvi = { name: 'Korvi1', uuid: 't1' };

it.each([
  ['No rights', 'Error while fetching device type list: No rights. Please re-login or re-open the app.'],
  [undefined, 'Unknown error occurred while fetching device type list. Please re-login or re-open the app.'],
])('a refusal with the reason %s reads "%s", until the types arrive', async (reason, text) => {
  fakeCloud.refuses('GET orgs/acme/device_type', 400, reason);
  const flow = startWorkflow(watchDeviceTypeSaga, { reducer: deviceType });
  flow.send(getDeviceTypes('acme'));
  await flow.pass(200);
  expect(toastTexts(await flow.actions())).toEqual([text]);
  expect(flow.state).toEqual({ status: 'ERROR', types: [], error: text });
  fakeCloud.answers('GET orgs/acme/device_type', { results: [korvi] });
  flow.send(getDeviceTypes('acme'));
  await flow.actions();
  expect(flow.state).toEqual({ status: 'SUCCESS', types: [korvi] });
});

it('never takes the types of an organisation that was left', async () => {
  fakeCloud.answers('GET orgs/acme/device_type', { results: [korvi] });
  const flow = startWorkflow(watchDeviceTypeSaga, { reducer: deviceType });
  flow.send(getDeviceTypes('acme'));
  flow.send(resetDeviceTypeState());
  await flow.actions();
  expect(flow.state).toEqual({ status: 'INIT', types: [] });
});

it('takes null for no types', async () => {
  fakeCloud.answers('GET orgs/acme/device_type', { results: null });
  const flow = startWorkflow(watchDeviceTypeSaga, { reducer: deviceType });
  flow.send(getDeviceTypes('acme'));
  await flow.actions();
  expect(flow.state).toEqual({ status: 'SUCCESS', types: [] });
});
