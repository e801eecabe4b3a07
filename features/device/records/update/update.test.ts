import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { deviceDetailsActions } from '../details/details';
import { DeviceSettingsAction, type DeviceSettingsUpdateRequest } from './actions';
import { watchDeviceDetailsUpdateSaga } from './update';

const { updateDeviceCPM, updateDeviceSettings, updateDeviceSettingsFailure, updateDeviceSettingsSuccess } =
  DeviceSettingsAction;
const sensor = { slug: 'acme', id: 7 };
const location = { lat: 0, long: 5.1 };
const device = 'orgs/acme/devices/7';
const profile = 'orgs/acme/device_profiles/7';

const send = async (request: DeviceSettingsUpdateRequest) => {
  const flow = startWorkflow(watchDeviceDetailsUpdateSaga);
  flow.send(updateDeviceSettings(request));
  const actions = await flow.actions();
  return { actions, sent: fakeCloud.requests().map(({ method, path, body }) => [method, path, body]) };
};

test.each<[string, Omit<DeviceSettingsUpdateRequest, 'slug' | 'id'>, unknown[][]]>([
  ['nothing', {}, []],
  ['no texts', { deviceName: '', description: '' }, []],
  [
    'an emptied description',
    { deviceName: 'Pump', description: '' },
    [['PUT', device, { name: 'Pump', description: '' }]],
  ],
  ['only an emptied description', { description: '' }, [['PUT', device, { description: '' }]]],
  [
    'a name and a place',
    { location, deviceName: 'Pump' },
    [
      ['PUT', device, { name: 'Pump' }],
      ['PUT', device, { location }],
    ],
  ],
  ['one of the two intervals', { cloud_update_interval_bat_fe: { hour: 1 } }, []],
  [
    'parts of the profile',
    { cloud_update_interval_bat_fe: 1, cloud_update_interval_pwr_fe: 2, sim_config: 3, operating_hours: 4 },
    [
      ['PATCH', profile, { cloud_update_interval_bat_fe: 1, cloud_update_interval_pwr_fe: 2 }],
      ['PATCH', profile, { operating_hours: 4 }],
      ['PATCH', profile, { sim_config: 3 }],
    ],
  ],
])('%s: one call a kind, in order, and the details are read again', async (_, change, calls) => {
  fakeCloud.answers(`PUT ${device}`, 'device');
  fakeCloud.answers(`PATCH ${profile}`, 'profile');
  const { actions, sent } = await send({ ...sensor, ...change });
  expect(sent).toEqual(calls);
  const answer = calls.length === 0 ? undefined : calls.at(-1)?.[0] === 'PUT' ? 'device' : 'profile';
  expect(actions).toEqual([
    updateDeviceSettingsSuccess({ ...sensor, ...change }, answer),
    deviceDetailsActions.resetDeviceDetails(),
  ]);
});

test('senders know the answer to their own request', async () => {
  const request = { ...sensor, location };
  fakeCloud.answers(`PUT ${device}`, {});
  const { actions } = await send(request);
  expect((actions[0] as ReturnType<typeof updateDeviceSettingsSuccess>).data.requestData).toBe(request);
});

test.each([
  ['waited for', { isShowProgress: true }, ['Name is taken']],
  ['silent', {}, []],
])('a refusal ends an update that is %s, and leaves the open details alone', async (_, how, texts) => {
  fakeCloud.refuses(`PUT ${device}`, 400, 'Name is taken');
  const { actions, sent } = await send({ ...sensor, ...how, deviceName: 'Pump', location });
  expect(sent).toHaveLength(1);
  expect(toastTexts(actions)).toEqual(texts);
  expect(actions.filter(({ type }) => type === updateDeviceSettingsFailure.type)).toHaveLength(1);
  expect(actions).not.toContainEqual(deviceDetailsActions.resetDeviceDetails());
});

test.each([
  [{ isShowProgress: true }, ['Device Details Updated Successfully!']],
  [{ isPowertrain: true }, ['This setting will apply to all other devices in the powertrain!']],
])('%j: the user reads %s', async (how, texts) => {
  fakeCloud.answers(`PUT ${device}`, {});
  expect(toastTexts((await send({ ...sensor, ...how, deviceName: 'Pump' })).actions)).toEqual(texts);
});

test.each([
  ['a name that somebody else has changed', { deviceName: 'Mine' }, { name: 'Old' }, true],
  ['a description beside a name that somebody else has changed', { description: 'Mine' }, { description: '' }, false],
  ['a marker that somebody else has moved', { location }, { location: { lat: 1, long: 2 } }, true],
])('whoever replaces %s hears of it', async (_, change, before, isTold) => {
  fakeCloud.answers(`GET ${device}`, { id: 7, name: 'Theirs', location: { lat: 3, long: 2 } });
  fakeCloud.answers(`PUT ${device}`, {});
  const { actions, sent } = await send({ ...sensor, ...change, before, isShowProgress: true });
  const told = 'Device Details Updated Successfully. It replaced what somebody else had changed meanwhile.';
  expect(toastTexts(actions)).toEqual([isTold ? told : 'Device Details Updated Successfully!']);
  expect(sent).toHaveLength(2);
});

test("the speeds of narrowbands are answered in the service's words", async () => {
  fakeCloud.answers(`PUT ${device}/narrowband/cpm`, { message: 'Speed saved' });
  const flow = startWorkflow(watchDeviceDetailsUpdateSaga);
  flow.send(updateDeviceCPM('acme', 7, { cpm: 1480 }));
  expect(toastTexts(await flow.actions())).toEqual(['Speed saved']);
  expect(fakeCloud.requests()).toMatchObject([{ body: { cpm: 1480 } }]);
});
