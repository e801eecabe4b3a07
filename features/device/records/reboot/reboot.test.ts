import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { rebootDeviceActions } from './reboot';
import { REBOOT_DEVICE_STATUS, rebootDeviceReducer } from './reboot';
import { watchRebootDeviceSaga } from './reboot';

const command = { payload: { set_device_state: 'reboot' } };
const request = rebootDeviceActions.rebootDevice({ slug: 'acme', device_id: 7, params: command });

it('sends one command for two quick presses', async () => {
  fakeCloud.answers('POST orgs/acme/devices/7/actions', { queued: true });
  const flow = startWorkflow(watchRebootDeviceSaga, { reducer: rebootDeviceReducer });
  flow.send(request);
  flow.send(request);
  expect(toastTexts(await flow.actions())).toEqual(['Device reboot command sent']);
  expect(fakeCloud.requests()).toMatchObject([{ body: command }]);
  expect(flow.state).toEqual({ status: REBOOT_DEVICE_STATUS.READY, data: { queued: true } });
});

it('says the same of every failure', async () => {
  fakeCloud.refuses('POST orgs/acme/devices/7/actions', 400, 'Asleep');
  const flow = startWorkflow(watchRebootDeviceSaga, { reducer: rebootDeviceReducer });
  flow.send(request);
  expect(toastTexts(await flow.actions())).toEqual(['Failed to reboot device']);
  expect(flow.state.status).toBe(REBOOT_DEVICE_STATUS.ERROR);
});
