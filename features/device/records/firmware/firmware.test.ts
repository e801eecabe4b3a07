import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { attachFirmwareActions, GetFirmwareListActions } from './firmware';
import { attachFirmwareReducer, firmwareList } from './firmware';
import { watchAttachFirmwareSaga, watchFirmwareListSagas } from './firmware';

it('keeps the images it has when they can not be read again', async () => {
  const images = [{ uuid: 'f1', is_latest: 1, versions: { manifest_version: '2.4.0' } }];
  fakeCloud.answers('GET orgs/acme/firmwares', { results: images });
  const flow = startWorkflow(watchFirmwareListSagas, { reducer: firmwareList });
  flow.send(GetFirmwareListActions.fetchFirmwareList('acme'));
  await flow.actions();
  expect(flow.state).toEqual({ status: 'SUCCESS', firmwareList: images });
  fakeCloud.refuses('GET orgs/acme/firmwares', 500);
  flow.send(GetFirmwareListActions.fetchFirmwareList('acme'));
  expect(toastTexts(await flow.actions())).toEqual(['Internal Server Error']);
  expect(flow.state).toEqual({ status: 'ERROR', firmwareList: images });
});

it.each([
  [200, 'Firmware attached successfully', 'READY'],
  [500, 'Failed to attach firmware to device', 'ERROR'],
])('attaches an image to a sensor; status %s reads "%s"', async (status, text, state) => {
  fakeCloud.answers('POST orgs/acme/devices/7/firmwares/f1/apply', {}, status);
  const flow = startWorkflow(watchAttachFirmwareSaga, { reducer: attachFirmwareReducer });
  flow.send(attachFirmwareActions.attachFirmwareVersion({ slug: 'acme', deviceId: 7, firmwareId: 'f1' }));
  expect(toastTexts(await flow.actions())).toEqual([text]);
  expect(flow.state.status).toBe(state);
});
