/*
 * Drives the request server through the whole framework saga, with a simulated sensor whose faults
 * can be switched on. Each test connects first, then sends requests as actions, lets time pass and
 * looks at the actions, the store and the sensor's own log. Most expected times follow from the
 * defaults in actions.ts: 10 seconds until a time-out, no second sending, and a disconnect after
 * the last time-out.
 */
import { makeSensor, putInRange, connectTo, radioReducer } from '@/test/radio';
import { startWorkflow } from '@/test/workflow';
import type { SensorState } from '@/local-cloud/sensors/state';
import type { Switch } from '@/local-cloud/sensors/switches';
import { ConnectionStateType } from '../connection/actions';
import { bleManager } from '../manager';
import { bleFrameworkRootSaga } from '../master/saga';
import { ReadWriteWrapperActions, type SensorRequestParams } from './actions';
import { M2D } from './messageTypes';

const devInfo: SensorRequestParams = { swModuleType: 'Prov', dataType: 'json', data: { request_type: M2D.devInfo } };

/**
 * Faults are switched on only after connecting, so that they hit the requests of the test. A fault
 * strikes once unless it brings its own `times`.
 */
const open = async (
  given: Partial<SensorState> = {},
  ...faults: readonly (Partial<Switch> & Pick<Switch, 'kind'>)[]
) => {
  const flow = startWorkflow(bleFrameworkRootSaga, { reducer: radioReducer });
  const sensor = makeSensor(given);
  putInRange(sensor);
  await connectTo(flow, sensor);
  faults.forEach(fault => sensor.switches.set({ times: 1, ...fault }));
  const framework = () => flow.state.framework.bleFramework;
  return {
    flow,
    sensor,
    framework,
    // Fields given here replace those of devInfo whole; `data` is not merged.
    ask: (request: Partial<SensorRequestParams> = {}) =>
      flow.send(ReadWriteWrapperActions.dataFormAndWrite({ ...devInfo, ...request } as SensorRequestParams)),
    // Counts what reached the sensor, repeated sendings included.
    received: () => sensor.log.lines.filter(({ text }) => text.startsWith('phone to')).length,
  };
};

/**
 * Matches the actions that end a request. WRITE_WRAPPER_SUCCESS is left out, because a reply may
 * still be awaited after it.
 */
const outcomes = /^(READ|WRITE)_WRAPPER_(DATA_READY|ERROR)$/;

it.each([{}, { isLegacy: true }, { type: 'Korvi1C' }, { type: 'Korvi1_NN_MPS', isLegacy: true }] as const)(
  'exchanges documents of several packets with %j',
  async given => {
    const { flow, sensor, ask, framework } = await open(given);
    const networks = Array.from({ length: 40 }, (_, index) => ({ SSID: `Nétwork ${index}`, rssi: -1 - index }));
    Object.assign(sensor.state, { networks });
    // In UTF-8 each "ü" takes two bytes, so the padding alone has 6000 and the request needs
    // several packets. The accented network names do the same test for the way back.
    const padding = 'ü'.repeat(3000);
    ask({ data: { request_type: M2D.ssidList, topn: 30, padding } } as Partial<SensorRequestParams>);
    await flow.pass(5000);
    await flow.actions();
    expect(framework().readWriteWrapper.readWrapperData?.jsonData?.ssid_list).toEqual(networks.slice(0, 30));
    expect(sensor.log.lines.some(({ text }) => text.includes('unreadable'))).toBe(false);
  },
);

// What the user's phone makes of a sensor that misbehaves: the outcome, and whether the link stays.
it.each<[string, Partial<Switch> & Pick<Switch, 'kind'>, unknown, boolean]>([
  ['silence', { kind: 'silent' }, 'RWWEC1', false],
  ['a late reply', { kind: 'late', value: 12_000 }, 'RWWEC1', false],
  ['another reply', { kind: 'other reply type' }, 'RWWEC2', true],
  ['broken JSON', { kind: 'broken JSON' }, 'PEC1', true],
  ['an unreadable module', { kind: 'reply from module 5' }, 'PEC0', true],
  ['a message without its end', { kind: 'last packet missing' }, 'RWWEC1', false],
  ['a failed write', { kind: 'write fails' }, { errorCode: 401 }, true],
])('tells of %s', async (_, fault, error, staysConnected) => {
  const { flow, ask, framework } = await open({}, fault);
  ask();
  // Long enough for the time-out at 10 seconds, yet too short for the late reply at 12. Only the
  // cases that time out lose the link; a wrong or unreadable reply ends the request and nothing
  // more.
  await flow.pass(11_000);
  const told = (await flow.actions()).filter(({ type }) => outcomes.test(type));
  expect(told).toHaveLength(1);
  expect(told[0]).toMatchObject({ error });
  expect(framework().connectionManager.state).toBe(
    staysConnected ? ConnectionStateType.CONNECTED : ConnectionStateType.DISCONNECTED,
  );
});

it('gives up a packet that the phone holds back, and serves the next request', async () => {
  const { flow, ask } = await open();
  // This one write never settles. The next call goes to the real method again, so the second
  // request can get through.
  jest.spyOn(bleManager.globalObject!, 'write').mockReturnValueOnce(new Promise(() => undefined));
  ask();
  ask();
  await flow.pass(7000);
  const told = (await flow.actions()).map(({ type }) => type).filter(type => outcomes.test(type));
  // The first request fails while writing and never starts to wait for a reply. All is over within
  // 7 seconds, before a read time-out could come.
  expect(told).toEqual(['WRITE_WRAPPER_ERROR', 'READ_WRAPPER_DATA_READY']);
});

it('sends a request again as often as it may, and then hangs up', async () => {
  const { flow, ask, received, framework } = await open({}, { kind: 'silent', times: 9 });
  // Sent at about 0, 2, 4 and 6 seconds, with the last time-out at 8. So after 7.5 seconds all
  // four have arrived and the link still stands, and a second later it is gone.
  ask({ readTimeout: 2000, retryCount: 3 });
  await flow.pass(7500);
  expect(received()).toBe(4);
  expect(framework().connectionManager.state).toBe(ConnectionStateType.CONNECTED);
  await flow.pass(1000);
  const told = (await flow.actions()).map(({ type }) => type);
  expect(told.indexOf('READ_WRAPPER_ERROR')).toBeLessThan(told.indexOf('DISCONNECT_BLE_DEVICE'));
  expect(received()).toBe(4);
});

// Both requests wait in one queue, so the sendings alternate: first, second, first again, second
// again. The count travels inside each request, which makes two sendings each and four in all. The
// rest of the 20 seconds would reveal a fifth.
it('counts sendings for each request by itself, also when others wait', async () => {
  const { flow, ask, received } = await open({}, { kind: 'silent', times: 99 });
  ask({ readTimeout: 1000, retryCount: 1, isDisconnectOnTimeout: false });
  ask({ readTimeout: 1000, retryCount: 1, isDisconnectOnTimeout: false });
  await flow.pass(20_000);
  await flow.actions();
  expect(received()).toBe(4);
});

it('keeps the link after a last time-out where the caller wants it, and serves the next request', async () => {
  const { flow, ask, framework } = await open({}, { kind: 'silent' });
  ask({ isDisconnectOnTimeout: false });
  ask();
  // The first request holds the queue for its full 10 seconds, which leaves the second half a
  // second for its reply.
  await flow.pass(10_500);
  expect(framework().readWriteWrapper).toMatchObject({ readWrapperData: { jsonData: { serial_no: '1001' } } });
  const types = (await flow.actions()).map(({ type }) => type).filter(type => outcomes.test(type));
  expect(types).toEqual(['READ_WRAPPER_ERROR', 'READ_WRAPPER_DATA_READY']);
});

it.each<[string, Partial<Switch> & Pick<Switch, 'kind'>]>([
  ['late', { kind: 'late', value: 2100 }],
  ['late and unreadable', { kind: 'broken JSON' }],
  ['without its end', { kind: 'last packet missing' }],
])('gives the next request its own reply when the last one comes %s', async (how, fault) => {
  const { flow, sensor, ask, framework } = await open({}, fault);
  // Two faults work together here: the reply is broken and also comes after the time-out.
  if (how === 'late and unreadable') sensor.switches.set({ kind: 'late', value: 2100, times: 1 });
  const ssidList = { data: { request_type: M2D.ssidList, topn: 3 } } as Partial<SensorRequestParams>;
  // Given up after 2000 ms, while a late reply comes at 2100, when the list of networks is
  // awaited. A readable one is known by its type, which is owed and not the expected one. A broken
  // one counts as late because some reply is still owed. Packets without their end are cut off in
  // front of the next whole message.
  ask({ readTimeout: 2000, isDisconnectOnTimeout: false });
  ask(ssidList);
  await flow.pass(4000);
  const told = (await flow.actions()).map(({ type }) => type).filter(type => outcomes.test(type));
  expect(told).toEqual(['READ_WRAPPER_ERROR', 'READ_WRAPPER_DATA_READY']);
  expect(framework().readWriteWrapper.readWrapperData?.jsonData?.ssid_list).toHaveLength(3);
});

it('waits for no reply to a wink', async () => {
  const { flow, sensor, ask } = await open();
  // The request doesn't say that it needs no reply; getRWMapping decides that by the module.
  // Otherwise the second request would wait 10 seconds, and 300 ms would not be enough.
  ask({ dataType: 'byte_array', data: [5, 0], swModuleType: 'BMCUSysMgmt' });
  ask();
  await flow.pass(300);
  expect(sensor.light).toBe('winking');
  const types = (await flow.actions()).map(({ type }) => type);
  expect(types.filter(type => type === 'WRITE_WRAPPER_SUCCESS')).toHaveLength(2);
  expect(types).toContain('READ_WRAPPER_DATA_READY');
});

it('writes nothing to a module that takes nothing, and nothing before the link is ready', async () => {
  const { flow, sensor, ask, received, framework } = await open();
  // Refused while the packets are formed, so the sensor receives nothing although the link is up.
  ask({ swModuleType: 'Diagnostics' });
  expect(await flow.actions()).toEqual([ReadWriteWrapperActions.writeWrapperError('PEC3')]);
  sensor.hangUp();
  await flow.actions();
  ask();
  await flow.pass(20_000);
  await flow.actions();
  // The reducer records a request even when there is no link to serve it, so the store holds it
  // while the sensor's log stays at zero.
  expect([received(), framework().readWriteWrapper.prevWriteWrapperData]).toEqual([0, devInfo.data]);
});

it('starts each link with nothing left of the last one', async () => {
  const { flow, sensor, ask, framework } = await open({}, { kind: 'last packet missing' });
  ask();
  // Shorter than the time-out, so the request is still waiting with an incomplete reply when the
  // link goes. Neither its packets nor its wait may reach the next link.
  await flow.pass(1000);
  sensor.hangUp();
  await flow.pass(1000);
  await flow.actions();
  await connectTo(flow, sensor);
  ask();
  await flow.pass(1000);
  await flow.actions();
  expect(framework().readWriteWrapper.readWrapperData?.jsonData?.serial_no).toBe('1001');
});
