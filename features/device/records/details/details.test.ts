import type { RootState } from '@/core/store';
import { fakeCloud } from '@/test/fakeCloud';
import { sampleDevice } from '@/test/sampleSite';
import { startWorkflow } from '@/test/workflow';
import { DeviceSettingsAction } from '../update/actions';
import { deviceDetailsActions } from './details';
import { type DeviceDetailsState, deviceSettingsReducer } from './details';
import { watchDeviceDetails } from './details';

const { deviceDetailsFailure, deviceDetailsTold, fetchDeviceDetails, resetDeviceDetails } = deviceDetailsActions;

const start = () => {
  const flow = startWorkflow<RootState>(watchDeviceDetails, {
    reducer: (state, action) => {
      const settings = deviceSettingsReducer(state?.features.devices.deviceDetails.settings, action);
      return { features: { devices: { deviceDetails: { settings } } } } as RootState;
    },
  });
  return { flow, shown: () => flow.state.features.devices.deviceDetails.settings };
};

/** Answers when told to. */
const lateAnswer = () => {
  let answer = (_: unknown): void => undefined;
  let refuse = (_: Error): void => undefined;
  const promise = new Promise((resolve, reject) => {
    answer = resolve;
    refuse = reject;
  });
  return { promise, answer: (body: unknown) => answer(body), refuse: () => refuse(new Error('dropped')) };
};

it('never shows an older answer or failure under the sensor asked for last', async () => {
  const [first, second] = [lateAnswer(), lateAnswer()];
  fakeCloud.answers('GET orgs/acme/devices/1', () => first.promise);
  fakeCloud.answers('GET orgs/acme/devices/2', () => second.promise);
  fakeCloud.answers('GET orgs/acme/devices/3', sampleDevice(3));
  const { flow, shown } = start();
  for (const id of [1, 2, '3']) {
    flow.send(fetchDeviceDetails('acme', id));
    await flow.actions();
  }
  first.answer(sampleDevice(1));
  second.refuse();
  await flow.pass(200_000);
  expect(await flow.actions()).not.toContainEqual(deviceDetailsFailure());
  expect(shown()).toEqual({ status: 'SUCCESS', slug: 'acme', deviceId: '3', device: sampleDevice(3) });
});

it('keeps saying which sensor could not be read, after four tries', async () => {
  fakeCloud.refuses('GET orgs/acme/devices/1', 500);
  const { flow, shown } = start();
  flow.send(fetchDeviceDetails('acme', 1));
  expect(await flow.actions()).toContainEqual(deviceDetailsFailure());
  expect(fakeCloud.requests()).toHaveLength(4);
  expect(shown()).toEqual({ status: 'ERROR', slug: 'acme', deviceId: 1 });
});

it('drops an answer that comes after the details were closed', async () => {
  const late = lateAnswer();
  fakeCloud.answers('GET orgs/acme/devices/1', () => late.promise);
  const { flow, shown } = start();
  flow.send(fetchDeviceDetails('acme', 1));
  flow.send(resetDeviceDetails());
  late.answer(sampleDevice(1));
  await flow.actions();
  expect(shown()).toEqual({ status: 'INIT' });
});

it('shows what others change, also while the record is on its way', async () => {
  const late = lateAnswer();
  fakeCloud.answers('GET orgs/acme/devices/1', () => late.promise);
  const { flow, shown } = start();
  flow.send(fetchDeviceDetails('acme', 1));
  flow.send(deviceDetailsTold([{ id: 1, name: 'Renamed' }, { id: 2 }]));
  late.answer(sampleDevice(1));
  await flow.actions();
  flow.send(deviceDetailsTold([{ id: '1', provisioning_status: 'PROV-IN-PROGRESS' }]));
  expect(shown().device).toEqual(sampleDevice(1, '', { name: 'Renamed', provisioning_status: 'PROV-IN-PROGRESS' }));
});

describe('the answer to an update', () => {
  const renamed = sampleDevice(17, '', { name: 'Renamed' });
  const open: DeviceDetailsState = { status: 'SUCCESS', slug: 'acme', deviceId: '17', device: sampleDevice(17) };
  const update = (state: DeviceDetailsState, slug: string, id: number) =>
    deviceSettingsReducer(state, DeviceSettingsAction.updateDeviceSettingsSuccess({ slug, id }, renamed));

  it('replaces the open record of the same sensor', () =>
    expect(update(open, 'acme', 17)).toEqual({ ...open, device: renamed }));

  it.each<[string, DeviceDetailsState, string, number]>([
    ['another sensor', open, 'acme', 18],
    ['another organisation', open, 'beta', 17],
    ['one that is still being read', { ...open, status: 'PROGRESS' }, 'acme', 17],
  ])('leaves %s as it is', (_, state, slug, id) => expect(update(state, slug, id)).toBe(state));
});
