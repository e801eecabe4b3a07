/*
 * Drives the whole framework saga against simulated sensors and compares the connection states
 * that it reports. `start` brings sensors into range and lets the first scan finish; a test then
 * sends actions or disturbs the radio, and `states` lets time pass and returns the updates since
 * the last reading. The order of steps matters, because each reading uses up the actions that it
 * returns.
 */
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { simulatedPhone } from '@/core/phone/simulatedPhone';
import { makeSensor, putInRange, radioReducer } from '@/test/radio';
import { startWorkflow } from '@/test/workflow';
import type { SensorState } from '@/local-cloud/sensors/state';
import type { SwitchKind } from '@/local-cloud/sensors/switches';
import { ServiceCharsDiscoveryState } from '../link/actions';
import { protocolConstantsManager } from '../link/protocolConstants';
import { bleFrameworkRootSaga } from '../master/saga';
import { BleMasterControllerWrapperActions } from '../master/actions';
import { selectIsLinkReady } from '../selectors';
import { ConnectionManagerActions, ConnectionStateType } from './actions';

const start = async (...given: readonly Partial<SensorState>[]) => {
  const flow = startWorkflow(bleFrameworkRootSaga, { reducer: radioReducer });
  // The first sensor gets serial 1000 at -50 dBm, the second 1001 at -70. The spread comes last,
  // so a test can override either value.
  const sensors = given.map((state, index) =>
    makeSensor({ serial_no: `100${index}`, rssi: -50 - 20 * index, ...state }),
  );
  const { radio, phone } = putInRange(...sensors);
  flow.send(BleMasterControllerWrapperActions.startBLEFramework(true));
  // Gives the scan time to fill the list, as `connect` picks its sensor from there. The reading
  // after it discards the actions of the start, so that they don't turn up in a test's first
  // `states`.
  await flow.pass(2500);
  await flow.actions();
  const framework = () => flow.state.framework.bleFramework;
  /** The states that the link goes through until it rests. */
  const states = async (ms: number) => {
    await flow.pass(ms);
    const updates = (await flow.actions()).filter(({ type }) => type === 'UPDATE_CONNECTION_STATE');
    // A numeric enum also maps back from number to name, so 2 becomes 'CONNECTING' and a failed
    // expectation can be read.
    return updates.map(update => ConnectionStateType[(update as unknown as { state: number }).state]);
  };
  // Only sends the request. The attempt moves on when the test lets time pass, so a test can act
  // in between.
  const connect = (place = 0, isForWink = false) => {
    const device = framework().scanningHandler.scannedDeviceList[place]!;
    flow.send(ConnectionManagerActions.connectDevice(device, isForWink));
    return device;
  };
  return { flow, sensors, radio, phone, framework, states, connect };
};

const { CONNECTED, DISCONNECTED } = ConnectionStateType;

// The two "never answered" rows enclose the time limit: after 19 seconds the attempt still runs,
// after 21 it has been given up. The characteristics are looked for once the link is up, which is
// why those rows pass through CONNECTED before the link is ended.
it.each<[SwitchKind, number, string[]]>([
  ['connect refused', 1000, ['CONNECTING', 'DISCONNECTING', 'DISCONNECTED']],
  ['connect never answered', 19_000, ['CONNECTING']],
  ['connect never answered', 21_000, ['CONNECTING', 'DISCONNECTING', 'DISCONNECTED']],
  ['no write characteristic', 1000, ['CONNECTING', 'CONNECTED', 'DISCONNECTING', 'DISCONNECTED']],
  ['no notify characteristic', 1000, ['CONNECTING', 'CONNECTED', 'DISCONNECTING', 'DISCONNECTED']],
  ['upper case characteristics', 1000, ['CONNECTING', 'CONNECTED', 'DISCONNECTING', 'DISCONNECTED']],
])('survives "%s" for %i ms', async (kind, ms, expected) => {
  const { sensors, states, connect } = await start({});
  sensors[0]!.switches.set({ kind, times: 1 });
  connect();
  expect(await states(ms)).toEqual(expected);
});

it('lets go of a sensor whose link could not be set up', async () => {
  const { radio, sensors, states, connect } = await start({});
  // The refusal comes before CONNECTED is reported, while the phone may already hold the sensor.
  // Only the disconnect in the failure branch of `connectDeviceTaskSaga` lets it go, which the
  // last expectation checks.
  radio.requestMTU = () => Promise.reject({ errorCode: 1, message: 'The MTU was refused', reason: null });
  connect();
  expect(await states(1000)).toEqual(['CONNECTING', 'DISCONNECTING', 'DISCONNECTED']);
  expect(sensors[0]!.isConnected).toBe(false);
});

it('scans again after a link that the sensor dropped, and can connect again', async () => {
  const { flow, sensors, states, framework, connect } = await start({});
  connect();
  expect(await states(1000)).toEqual(['CONNECTING', 'CONNECTED']);
  // No screen asks for this disconnect: the watcher sees the loss and sends `disconnectDevice`
  // itself, and that yields the two states below.
  sensors[0]!.hangUp('Connection lost');
  expect(await states(100)).toEqual(['DISCONNECTING', 'DISCONNECTED']);
  await flow.pass(2500);
  await flow.actions();
  expect(framework().scanningHandler.scannedDeviceList).toHaveLength(1);
  connect();
  expect(await states(1000)).toEqual(['CONNECTING', 'CONNECTED']);
});

it('connects anew to the sensor that it is connected to, whatever the end of the old link tells', async () => {
  const { flow, states, connect, sensors } = await start({});
  const device = connect();
  await states(1000);
  // The sensor is heard again only half a second after it was left.
  sensors[0]!.isAdvertising = true;
  // Connecting again ends the old link to the same id, and the new watcher may hear that end. If
  // it didn't drop what arrives before CONNECTED, a DISCONNECTING would follow here.
  flow.send(ConnectionManagerActions.connectDevice(device));
  expect(await states(1000)).toEqual(['CONNECTING', 'CONNECTED']);
});

it('leaves a first attempt for a second sensor without ending in between', async () => {
  const { flow, sensors, states, framework } = await start({}, {});
  const [first, second] = framework().scanningHandler.scannedDeviceList;
  sensors[0]!.switches.set({ kind: 'connect never answered', times: 1 });
  flow.send(ConnectionManagerActions.connectDevice(first!));
  // Sent while the first attempt still hangs. A cancelled task doesn't run its catch block, so the
  // first sensor adds a CONNECTING but no DISCONNECTING.
  flow.send(ConnectionManagerActions.connectDevice(second!));
  expect(await states(1000)).toEqual(['CONNECTING', 'CONNECTING', 'CONNECTED']);
  expect(framework().connectionManager.device?.id).toBe(second?.id);
});

it('asks small phones to stay away from new firmware only', async () => {
  // The same kind of limit that refuses a phone in the next test must not stop a legacy sensor,
  // even at an MTU of 60.
  const legacy = await start({ isLegacy: true, mtu: 60 });
  legacy.connect();
  expect(await legacy.states(1000)).toEqual(['CONNECTING', 'CONNECTED']);
  expect(protocolConstantsManager.getProtocolConstantsMap().sizeOf1stPacket).toBe(114);
});

it('refuses a phone whose packets are too small once the user has read why, and does not try again', async () => {
  const { flow, states, connect, framework } = await start({ mtu: 185 });
  const { id } = connect();
  await flow.pass(1000);
  // This reading also uses up the CONNECTING and CONNECTED updates, so the empty list below means
  // that nothing changes for a minute while the dialog stays open.
  const shown = (await flow.actions()).find(({ type }) => type === 'FRAMEWORK/DIALOG/SHOW') as never as {
    payload: { title: string; buttons: { onPress: () => void }[] };
  };
  expect(shown.payload.title).toBe('Device Compatibility Issue');
  expect(await states(60_000)).toEqual([]);
  // The link ends only with this press. The sensor is then marked as left, and the mark holds
  // until the user connects again or the framework modules are started again.
  shown.payload.buttons[0]!.onPress();
  expect(await states(100)).toEqual(['DISCONNECTING', 'DISCONNECTED']);
  expect(framework().connectRequest.leftSensorId).toBe(id);
});

it('gives an iPhone the time that it needs to agree on the size of packets', async () => {
  simulatedPhone.system = 'ios';
  const { radio, states, connect } = await start({});
  const agreesAt = Date.now() + 800;
  const { requestMTU, requestHighPriority } = radio;
  // For the first 800 ms both requests answer with an MTU of 23, later with the real one. Set-up
  // has to ask again instead of refusing the phone on the first small answer.
  const asOfNow = (device: BLEDevice) => (Date.now() < agreesAt ? { ...device, mtu: 23 } : device);
  radio.requestMTU = async (id, mtu) => asOfNow(await requestMTU(id, mtu));
  radio.requestHighPriority = async id => asOfNow(await requestHighPriority(id));
  connect();
  expect(await states(2000)).toEqual(['CONNECTING', 'CONNECTED']);
  simulatedPhone.system = 'android';
});

it('keeps the link of a wink from those who wait for a picked sensor', async () => {
  const { flow, states, connect, framework } = await start({}, {});
  const isReady = () => selectIsLinkReady(flow.state as never);
  connect(0, true);
  await states(1000);
  // The link is up, yet it isn't ready for others, because `isWinkLink` was set when the wink
  // began connecting.
  expect([framework().connectionManager.state, isReady()]).toEqual([CONNECTED, false]);
  const picked = framework().connectionManager.device!;
  // Picking the same sensor clears `isForWink` at once, but the standing link keeps its wink mark
  // until the next CONNECTING. Without that, the old link would count as the picked one here.
  flow.send(ConnectionManagerActions.connectDevice(picked));
  expect(isReady()).toBe(false);
  flow.send(ConnectionManagerActions.disconnectDevice());
  // Leaves time for scanning to resume, since `connect(0)` needs a listed sensor again.
  await states(3000);
  connect(0);
  await states(1000);
  expect(isReady()).toBe(true);
});

it('ends everything when it is stopped, and nothing is left of it', async () => {
  const { flow, states, connect, framework, sensors } = await start({});
  connect();
  await states(1000);
  flow.send(BleMasterControllerWrapperActions.stopBLEFramework());
  // Waits long enough for a leftover timer or task to show itself by changing the state again.
  await states(10_000);
  expect(framework()).toMatchObject({
    bleManager: { state: 'Unknown' },
    scanningHandler: { scannedDeviceList: [] },
    connectionManager: { state: DISCONNECTED },
    rwHandler: { state: ServiceCharsDiscoveryState.INIT },
    masterController: { isRunning: false },
  });
  expect(sensors[0]!.isConnected).toBe(false);
});

it('follows the radio of the phone', async () => {
  const { flow, phone, framework, states, connect } = await start({});
  connect();
  await states(1000);
  // Nobody asks for a disconnect here; the link has to end because the radio went off.
  phone.setState('PoweredOff');
  await states(1000);
  expect(framework()).toMatchObject({
    bleManager: { state: 'PoweredOff' },
    connectionManager: { state: DISCONNECTED },
  });
  // Scanning has to resume by itself, and the sensor must be listed once, not twice.
  phone.setState('PoweredOn');
  await flow.pass(3000);
  await flow.actions();
  expect(framework().scanningHandler).toMatchObject({
    isScanStopped: false,
    scannedDeviceList: [{ rssi: expect.any(Number) }],
  });
});
