/*
 * Runs the whole provisioning workflow against a simulated sensor and a fake cloud. A test calls
 * open to set default cloud answers, connect a sensor and build in a fault, then sends the start
 * action and lets time pass. Results are read from three sides: the reducer's state, the sensor's
 * own state, and the requests or actions that went out. The order is important, as faults must be
 * set before the step they are meant to hit, and earlier requests must be read away before later
 * ones are counted.
 */
import { all, call } from 'typed-redux-saga';
import session from '@/core/utils/sessionStore';
import type { StoreAction } from '@/core/reducer';
import { UploadOfflinePhotoActions } from '@/features/device/field-capture/public';
import { getInitialPhotoData } from '@/features/device/photos/public';
import { BleMasterControllerWrapperActions } from '@/framework/ble/public';
import { bleFrameworkRootSaga } from '@/framework/ble/store';
import type { Sensor } from '@/local-cloud/sensors/sensor';
import type { SensorState } from '@/local-cloud/sensors/state';
import type { Switch } from '@/local-cloud/sensors/switches';
import { fakeCloud } from '@/test/fakeCloud';
import { connectTo, makeSensor, putInRange, radioReducer, type RadioState } from '@/test/radio';
import { startWorkflow } from '@/test/workflow';
import { NetworkType } from '../cloud/types';
import { CreateDeviceHandlerActions } from '../creation/actions';
import { ProvisionLinkType } from '@/core/records/provisionLink';
import { WiFiSubmoduleActions } from '../wifi/actions';
import { ProvisionMasterControllerActions as Controller, type StartProvMasterControllerParams } from './actions';
import { provisioningModuleReducer } from './reducer';
import { modularizedProvisioningSaga } from './saga';

// The orientation is a neighbour's work: here it is always there at once.
jest.mock('@/features/device/field-capture/public', () => ({
  ...jest.requireActual<object>('@/features/device/field-capture/public'),
  // A generator that ends without yielding, so the workflow goes straight on when it delegates to
  // it.
  *uploadOrientationAtOnce() {},
}));
jest.mock('@/framework/offline/devices', () => ({ insertDevice: jest.fn(async () => undefined) }));
jest.mock('../wifi/accessPoints', () => ({
  // Only the password of Workshop is known, which lets a test tell networks with a saved password
  // from those without.
  getAPNamePwd: async () => [{ ap_name: 'Workshop', pwd: 'known-pass' }],
  insertAP: jest.fn(),
  deleteAP: jest.fn(),
}));

const devices = 'orgs/acme/devices';
/**
 * The id equals the softDeviceId that start sends by default, so the attach path and the finished
 * device agree on 7.
 */
const linked = { id: 7, org_uuid: 'org-1' };

/**
 * Runs the radio and the provisioning sagas side by side under one root, so cancelling the flow
 * stops both.
 */
function* everything() {
  yield* all([call(bleFrameworkRootSaga), call(modularizedProvisioningSaga)]);
}

/**
 * The uuid is made from the name, as in "type Korvi1C". The start helper builds the same text, so
 * the type check passes unless a test changes one of the two.
 */
const deviceType = {
  status: 'SUCCESS',
  types: ['VevurUduzu', 'Korvi1C'].map(name => ({ name, uuid: `type ${name}` })),
};

interface State extends RadioState {
  features: {
    devices: { deviceType: typeof deviceType; provisioning: ReturnType<typeof provisioningModuleReducer> };
    organisations: { orgSelector: { selectedOrg?: { name: string; slug: string } } };
  };
}

/**
 * Only the radio and provisioning parts react to actions. Types and organisation are constants, so
 * the workflow finds them there from the start.
 */
const reducer = (state: State | undefined, action: StoreAction): State => ({
  ...radioReducer(state, action),
  features: {
    devices: {
      deviceType,
      provisioning: provisioningModuleReducer(state?.features.devices.provisioning, action),
    },
    organisations: { orgSelector: { selectedOrg: { name: 'Acme', slug: 'acme' } } },
  },
});

const { ATTACH_DEVICE, REPLACE_DEVICE, NEW_DEVICE, WIFI_REPROVISION } = ProvisionLinkType;

/**
 * The given state shapes the sensor before it connects, while spoil runs after connecting, so that
 * its faults hit the set-up and not the connection.
 */
const open = async (given: Partial<SensorState> = {}, spoil: (sensor: Sensor) => void = () => undefined) => {
  // Defaults for a run that goes well. A test may answer the same route again later, and the newer
  // answer then counts.
  fakeCloud.answers(`GET ${devices}/verify-unprovisioned?device_serial=1001`, { is_registered: true });
  fakeCloud.answers(`PUT ${devices}/7/attach-device`, linked);
  fakeCloud.answers(`PUT ${devices}/reprovision`, linked);
  fakeCloud.answers(`POST ${devices}`, linked);
  fakeCloud.answers(`PATCH ${devices}/request-provision`, { otp: 'once' });
  fakeCloud.answers(`POST ${devices}/set-prov-in-progress`, {});
  const flow = startWorkflow(everything, { reducer });
  const sensor = makeSensor(given);
  putInRange(sensor);
  await connectTo(flow as never, sensor);
  spoil(sensor);
  const type = sensor.state.type;
  // Overrides are spread last, so a test can also take a value away: softDeviceId: undefined
  // replaces the default 7.
  const start = (more: Partial<StartProvMasterControllerParams> = {}) =>
    flow.send(
      Controller.startProvisionMasterController({
        slug: 'acme',
        deviceTypeFromDevice: type,
        deviceTypeUUIDFromSoftDeviceInfo: `type ${type}`,
        provisionLinkType: ATTACH_DEVICE,
        locationPromise: Promise.resolve({ coords: { latitude: 52, longitude: 5 } }),
        orientationId: '1.1',
        photosData: getInitialPhotoData(),
        softDeviceId: 7,
        ...more,
      }),
    );
  // Lets the given number of milliseconds go by in the workflow, then returns the actions for the
  // test to search.
  const pass = async (ms: number) => {
    await flow.pass(ms);
    return flow.actions();
  };
  // A function and not a value, because the state has to be read at the moment of the check.
  const controller = () => flow.state.features.devices.provisioning.provisionMasterController;
  return { flow, sensor, start, pass, controller };
};

type Shown = { payload: { title: string; message: string; buttons: { text: string; onPress: () => void }[] } };
/**
 * Finds the first dialog, or undefined when none was shown, which is itself the expected result of
 * one test.
 */
const dialogIn = (actions: readonly StoreAction[]) =>
  actions.find(({ type }) => type === 'FRAMEWORK/DIALOG/SHOW') as unknown as Shown | undefined;

/**
 * Cuts the common prefix: "PUT orgs/acme/devices/7/attach-device" becomes "PUT 7/attach-device".
 * The bare collection path has no slash after it and stays whole.
 */
const nameOf = ({ method, path }: { method: string; path: string }) => `${method} ${path.replace(`${devices}/`, '')}`;
/**
 * Reading the requests also empties the list, so a call whose result is ignored serves to forget
 * what was sent before.
 */
const sent = () => fakeCloud.requests().map(nameOf);

it.each([
  [ATTACH_DEVICE, 'PUT 7/attach-device'],
  [REPLACE_DEVICE, 'PUT reprovision'],
])('sets up a cellular sensor with link type %i and hands its photos over', async (provisionLinkType, link) => {
  const { sensor, start, pass, controller } = await open();
  sent();
  start({ provisionLinkType });
  const actions = await pass(3000);
  const requests = fakeCloud.requests();
  expect(requests.map(nameOf)).toEqual([
    'GET verify-unprovisioned?device_serial=1001',
    link,
    'PATCH request-provision',
    'POST set-prov-in-progress',
  ]);
  // The second request is the link. The phone's latitude 52 and longitude 5 arrive there as lat
  // and long.
  expect(requests[1]).toMatchObject({ body: { location: { lat: 52, long: 5 } } });
  expect(controller()).toEqual({
    status: 'SUCCESS',
    deviceDetails: { deviceID: 7, serialNumber: '1001', orgUUID: 'org-1' },
  });
  // The code comes from the answer to request-provision, and both ids come from the link's answer.
  // A cellular sensor gets no WiFi details.
  expect(sensor.state).toMatchObject({ prov_otp: 'once', device_id: 7, org_uuid: 'org-1', wifi: undefined });
  expect(sensor.state.rest_url).toMatch(/\/device\/devices\/provision$/);
  // The photos are handed over as the very last action, when the device id is known.
  expect(actions.at(-1)).toEqual(
    UploadOfflinePhotoActions.uploadOfflinePhotos({ photosData: getInitialPhotoData(), deviceId: 7, slug: 'acme' }),
  );
});

it('lets the installer choose the network of a WiFi sensor, with the passwords that are known', async () => {
  const { flow, sensor, start, pass, controller } = await open({ type: 'Korvi1C' });
  start();
  await pass(3000);
  const { wifiSubmodule } = flow.state.features.devices.provisioning;
  // Passwords are matched by network name, and networks without a known one stay in the list.
  expect(wifiSubmodule.ssidDataList?.map(({ SSID, saved_password }) => [SSID, saved_password])).toEqual([
    ['Workshop', 'known-pass'],
    ['Plant floor', undefined],
    ['Guests', undefined],
  ]);
  const wifi = { ssid: 'Plant floor', passwd: 'pass' };
  flow.send(WiFiSubmoduleActions.submitWiFiConfig(wifi, false));
  await pass(3000);
  // The sensor must hold exactly the submitted network; a success status alone would not show
  // that.
  expect([controller().status, sensor.state.wifi]).toEqual(['SUCCESS', wifi]);
});

it('makes a new device, and takes the form again after a refusal', async () => {
  const { flow, start, pass, controller } = await open();
  fakeCloud.answers('GET orgs/acme/device_profiles?compatible_device_type=VevurUduzu', { results: [] });
  // There is no device to choose yet, so the id is taken away here and comes from the answer to
  // the POST.
  start({ provisionLinkType: NEW_DEVICE, softDeviceId: undefined });
  // The list of profiles is a neighbour's; its answer is enough here.
  flow.send({ type: 'FEATURES/DEVICE/DEVICE-PROFILE/GET_DEVICE_PROFILES_SUCCESS' });
  await pass(3000);
  // A saga that waits for an action does not see those sent earlier, so the answer is given again
  // after time has passed.
  flow.send({ type: 'FEATURES/DEVICE/DEVICE-PROFILE/GET_DEVICE_PROFILES_SUCCESS' });
  const data = { name: 'Pump', network_details: { network_config: [{ type: NetworkType.CELLULAR, details: {} }] } };
  const submit = CreateDeviceHandlerActions.submitCreateDeviceHandler({ slug: 'acme', data });
  // Replaces the default answer until the next one is set. Sending the very same form twice then
  // shows that the handler still listens after a refusal.
  fakeCloud.refuses(`POST ${devices}`, 400, 'Name is taken');
  flow.send(submit);
  const refused = await pass(3000);
  expect(JSON.stringify(refused)).toContain('Error while creating the device: Name is taken. Please try again.');
  fakeCloud.answers(`POST ${devices}`, linked);
  flow.send(submit);
  await pass(3000);
  expect(controller().status).toBe('SUCCESS');
});

it('gives a sensor another network only when the sensor says so', async () => {
  const { flow, sensor, start, pass, controller } = await open({ type: 'Korvi1C', device_id: 7 });
  start({ provisionLinkType: WIFI_REPROVISION, serialNumberFromSettingsState: '1001' });
  await pass(3000);
  // The fault holds for one request only, so the first choice is refused and the second is taken.
  sensor.switches.set({ kind: 'error code', request: 'm2d_prov_cfg', value: 4, times: 1 });
  const choice = WiFiSubmoduleActions.submitWiFiConfig({ ssid: 'Guests', passwd: 'p' }, false);
  flow.send(choice);
  await pass(3000);
  // After the refusal the run is still in progress and the sensor has no network: it waits for
  // another choice instead of failing.
  expect([controller().status, sensor.state.wifi]).toEqual(['PROGRESS', undefined]);
  flow.send(choice);
  await pass(3000);
  // This success has no device details. The comparison with toEqual ignores a key whose value is
  // undefined.
  expect([controller(), sensor.state.wifi?.ssid]).toEqual([{ status: 'SUCCESS' }, 'Guests']);
});

const devInfo = 'm2d_dev_info';
const provCfg = 'm2d_prov_cfg';

// Each row gives the end of the test's name, the sensor's state, the fault, the changed start
// parameters, and the title and text expected in the dialog.
it.each<
  [string, Partial<SensorState>, (sensor: Sensor) => void, Partial<StartProvMasterControllerParams>, string, RegExp]
>([
  [
    'is set up already',
    { device_id: 3 },
    () => {},
    {},
    'Attach sensor failed',
    /^Sensor is already provisioned\. \n\n.*S\/N: 1001 /s,
  ],
  [
    'is of another type',
    {},
    () => {},
    { deviceTypeUUIDFromSoftDeviceInfo: 'x' },
    'Sensor type validation failed',
    /mismatched/,
  ],
  [
    'is of no known type',
    {},
    () => {},
    { deviceTypeFromDevice: 'Korvi1' },
    'Sensor type not supported',
    /^Please try again/,
  ],
  [
    'was not meant to get another network',
    { type: 'Korvi1C', device_id: 3 },
    () => {},
    { provisionLinkType: WIFI_REPROVISION, serialNumberFromSettingsState: '1002' },
    'WiFi reprovisioning failed',
    /^Serial number didn't match/,
  ],
  ['has a strange number', { serial_no: '../1' }, () => {}, {}, 'Invalid serial number', /SOLID RED/],
  [
    'is busy',
    {},
    s => s.switches.set({ kind: 'silent', request: devInfo }),
    {},
    'Sensor Info command failed',
    /after 10 minutes/,
  ],
  [
    'refuses the code',
    {},
    s => s.switches.set({ kind: 'error code', request: provCfg, value: 1 }),
    {},
    'Provision command failed',
    /factory reset/,
  ],
  [
    'never answers the code',
    {},
    s => s.switches.set({ kind: 'silent', request: provCfg }),
    {},
    'Provision command failed',
    /timed out/,
  ],
  [
    'stands where there is no network',
    {},
    () =>
      fakeCloud.answers(`GET ${devices}/verify-unprovisioned?device_serial=1001`, () => {
        // A TypeError is what fetch rejects with when the network fails, so this row stands for no
        // connection and not for a refusal by the cloud.
        throw new TypeError('Failed to fetch');
      }),
    {},
    'Attach sensor failed',
    /could not be reached, check your network connection/,
  ],
  [
    'belongs to no device',
    {},
    () => {},
    { softDeviceId: undefined },
    'Invalid sensor ID',
    /invalid sensor ID from the cloud/,
  ],
])('reports a sensor that %s, and is ready for the next try', async (_, given, spoil, params, title, message) => {
  const { flow, start, pass, controller } = await open(given, spoil);
  start(params);
  // Long enough for the rows in which the sensor stays silent and the workflow has to give up by
  // itself.
  const dialog = dialogIn(await pass(45_000));
  expect(dialog?.payload.title).toBe(title);
  expect(dialog?.payload.message).toMatch(message);
  expect(dialog?.payload.message).toMatch(/contact the support team for further assistance\.$/);
  // The clean-up is checked after OK is pressed, so the test covers the way back from the dialog
  // too.
  dialog?.payload.buttons.find(({ text }) => text === 'OK')?.onPress();
  await pass(1000);
  // Both the controller and the connection must be back at their starting values, or the next try
  // would begin in the middle of this one.
  expect([controller().status, flow.state.framework.bleFramework.connectionManager.state]).toEqual(['INIT', 0]);
});

// The last column tells whether the sensor is to be remembered as left: true for a wrong type,
// false where a factory reset can still make it fit.
it.each<[string, Partial<SensorState>, Partial<StartProvMasterControllerParams>, boolean]>([
  ['can never fit', {}, { deviceTypeUUIDFromSoftDeviceInfo: 'x' }, true],
  ['is of no known type', {}, { deviceTypeFromDevice: 'Korvi1' }, true],
  ['fits after a factory reset', { device_id: 3 }, {}, false],
])('connects a sensor that %s only when the installer asks for it: %p', async (_, given, params, isLeft) => {
  const { flow, start, pass } = await open(given);
  start(params);
  const dialog = dialogIn(await pass(3000));
  dialog?.payload.buttons.find(({ text }) => text === 'OK')?.onPress();
  await pass(1000);
  const { sensorId, leftSensorId } = flow.state.framework.bleFramework.connectRequest;
  // leftSensorId must be the id of this very sensor, or undefined when it may be connected again
  // without being asked for.
  expect([sensorId, leftSensorId]).toEqual([expect.any(String), isLeft ? sensorId : undefined]);
});

it('tells support who asks, and nothing secret', async () => {
  // The sensor refuses at the moment it is handed its code, so the code "once" already exists and
  // could turn up in a report.
  const { start, pass } = await open({}, sensor => sensor.switches.set({ kind: 'error code', request: provCfg }));
  start();
  const actions = await pass(3000);
  const report = actions.find(({ type }) => type === 'FRAMEWORK/AUTO_LOGGER/SUBMIT');
  // The report's id is a row of digits followed by the organisation's slug, which shows support
  // who is asking.
  expect(report).toMatchObject({ purpose: 'prov_', reportID: expect.stringMatching(/^\d+_acme$/) });
  // The first button opens the mail to support, unlike the OK button that other tests press.
  dialogIn(actions)?.payload.buttons[0]?.onPress();
  const mail = (await pass(1000)).find(({ type }) => type === 'FRAMEWORK/CONTACT_SUPPORT_OPEN_MAIL');
  expect(mail).toMatchObject({ orgName: 'Acme' });
  // Searches the whole mail as text, so the code would be found in nested fields as well.
  expect(JSON.stringify(mail)).not.toContain('once');
});

// The second row empties the session store between the tries, so what the workflow knows of the
// first try must outlast that too.
it.each([
  ['at once', () => undefined],
  ['in an app that was started anew', () => session.clear()],
])('ends well with a sensor that was lost just after it had taken its code, tried again %s', async (_, begin) => {
  const { flow, sensor, start, pass, controller } = await open();
  fakeCloud.answers('POST devices/provision', {});
  // The sensor answers 60 seconds late, and the link is cut after about two. The loss therefore
  // falls between taking the code and confirming it.
  sensor.switches.set({ kind: 'late', request: provCfg, value: 60_000, times: 1 });
  start();
  await pass(2000);
  sensor.hangUp('Connection lost');
  const dialog = dialogIn(await pass(3000));
  expect(dialog?.payload.title).toBe('Device Disconnected');
  dialog?.payload.buttons.find(({ text }) => text === 'OK')?.onPress();
  await pass(1000);
  begin();
  await connectTo(flow as never, sensor);
  // Forgets the requests of the first try, so that the empty list expected below speaks of the
  // second try alone.
  sent();
  start();
  const actions = await pass(3000);
  // Another registration or another code would take the sensor out of the cloud again.
  expect(sent()).toEqual([]);
  // The device details are complete although the second try asked the cloud nothing, so they must
  // come from what the first try left behind.
  expect(controller()).toEqual({
    status: 'SUCCESS',
    deviceDetails: { deviceID: 7, serialNumber: '1001', orgUUID: 'org-1' },
  });
  // The second try hands the photos over too, as its last action.
  expect(actions.at(-1)).toMatchObject({ payload: { photosData: getInitialPhotoData(), deviceId: 7, slug: 'acme' } });
});

it('needs no link any more once the sensor has confirmed its code', async () => {
  const { sensor, start, pass, controller } = await open();
  fakeCloud.answers('POST devices/provision', {});
  // Cuts the link while the last request is still open and answers a second later, so the loss
  // comes before the workflow can finish.
  fakeCloud.answers(`POST ${devices}/set-prov-in-progress`, async () => {
    sensor.hangUp('Connection lost');
    await new Promise(resolve => setTimeout(resolve, 1000));
    return {};
  });
  start();
  await pass(5000);
  expect(controller().status).toBe('SUCCESS');
});

const { stopBLEFramework } = BleMasterControllerWrapperActions;

// The sensor is a WiFi one and no network is ever submitted, so the set-up cannot have finished
// when the radio is stopped.
it('tells of a sensor that was lost also when its screen has gone, and keeps the photos', async () => {
  const { flow, start, pass, controller } = await open({ type: 'Korvi1C' });
  start();
  await pass(2000);
  flow.send(stopBLEFramework());
  const actions = await pass(1000);
  const dialog = dialogIn(actions);
  // The message names the step by the link type of the run, here attaching a device.
  expect(dialog?.payload).toMatchObject({
    title: 'Device Disconnected',
    message: expect.stringMatching(/^The device got disconnected while attach device was in progress\./),
  });
  // Looks for the hand-over anywhere among the actions. The photos go to the chosen device 7
  // although its set-up was broken off.
  expect(actions).toContainEqual(
    UploadOfflinePhotoActions.uploadOfflinePhotos({ photosData: getInitialPhotoData(), deviceId: 7, slug: 'acme' }),
  );
  dialog?.payload.buttons.find(({ text }) => text === 'OK')?.onPress();
  await pass(1000);
  // Only after the dialog is confirmed does the controller return to INIT.
  expect(controller()).toEqual({ status: 'INIT' });
});

// Stopping the radio clears a finished run as well, together with its device details, without a
// dialog having to be confirmed.
it('leaves no success to the next sensor when nobody saw it', async () => {
  const { flow, start, pass, controller } = await open();
  start();
  await pass(3000);
  expect(controller().status).toBe('SUCCESS');
  flow.send(stopBLEFramework());
  await pass(1000);
  expect(controller()).toEqual({ status: 'INIT' });
});

it("stands in nobody's way after all workflows had to start anew", async () => {
  const { flow, start, pass, controller } = await open({ type: 'Korvi1C' });
  start();
  await pass(2000);
  expect(controller().status).toBe('PROGRESS');
  // Cancels in the middle of a run, so the state stays at PROGRESS with no saga left to end it.
  flow.cancel();
  // The new workflow inherits that state and runs the provisioning saga alone, so the reset has to
  // come from this saga's own start.
  const next = startWorkflow(modularizedProvisioningSaga, { reducer, state: flow.state });
  await next.actions();
  expect(next.state.features.devices.provisioning.provisionMasterController).toEqual({ status: 'INIT' });
});

it('ends quietly with the session', async () => {
  const { flow, sensor, start, pass } = await open({ type: 'Korvi1C' });
  start();
  await pass(2000);
  // The logout comes before the link is cut. The other way round, the loss would belong to a
  // running set-up and bring up a dialog.
  flow.send({ type: 'FEATURES/AUTH/LOGOUT_PROGRESS' });
  sensor.hangUp();
  expect(dialogIn(await pass(1000))).toBeUndefined();
});

// The rows leave out times and request, as the test adds both: each fault hits the list of
// networks, once.
it.each<[string, Omit<Switch, 'times'>, RegExp]>([
  ['refuses to look', { kind: 'error code', value: 5 }, /error code 5/],
  ['sends something else', { kind: 'other value', value: { ssid_list: 'none' } }, /no list of networks/],
])('tells why there is no network when the sensor %s, and lists them at the next try', async (_, fault, text) => {
  const { flow, sensor, start, pass } = await open({ type: 'Korvi1C' });
  sensor.switches.set({ ...fault, request: 'm2d_ssid_list', times: 1 });
  start();
  await pass(2000);
  const networks = () => flow.state.features.devices.provisioning.wifiSubmodule;
  // The error state holds the reason and no list, so an old list cannot be mistaken for a new one.
  expect(networks()).toEqual({ status: 'ERROR', error: expect.stringMatching(text) });
  // The fault has been used up by the first request, so asking again brings the same three
  // networks as in a run without faults.
  flow.send(WiFiSubmoduleActions.getSSIDList());
  await pass(1000);
  expect(networks().ssidDataList).toHaveLength(3);
});

it('gives no answer to an abandoned set-up to the next one', async () => {
  const { start, pass, controller } = await open();
  let answerFirst: (body: unknown) => void = () => undefined;
  // Keeps the resolve function instead of answering, so the test itself decides when the first run
  // gets its reply.
  fakeCloud.answers(`PUT ${devices}/7/attach-device`, () => new Promise(resolve => (answerFirst = resolve)));
  start();
  await pass(2000);
  // The second device's answer takes 500 ms, which leaves a gap for the late answer of the first.
  fakeCloud.answers(`PUT ${devices}/8/attach-device`, async () => {
    await new Promise(resolve => setTimeout(resolve, 500));
    return { id: 8, org_uuid: 'org-1' };
  });
  start({ softDeviceId: 8 });
  await pass(300);
  // Only 300 ms have passed since the second start, so the answer for 7 arrives before the one for
  // 8 can.
  answerFirst(linked);
  await pass(5000);
  // Were the late answer taken for the second run's own, the id here would be 7.
  expect(controller().deviceDetails?.deviceID).toBe(8);
});
