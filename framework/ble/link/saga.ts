// Makes a fresh connection ready for requests, and ends what served them when it goes.
import type { Task } from 'redux-saga';
import { call, cancel, fork, put, take } from 'typed-redux-saga';
import { describeError } from '@/core/logging/describeError';
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { ConnectionManagerActions, ConnectionStateType } from '../connection/actions';
import { getOrCreateManager } from '../manager';
import { queueOf } from '../queues';
import { ServiceCharsDiscoveryState, setServiceAndCharsDiscoveryState } from './actions';
import { emptyPacketChannels } from './channels';
import { BLE_CHARACTERISTIC_UUID_RX, BLE_CHARACTERISTIC_UUID_TX, BLE_SERVICE_UUID } from './gatt';
import { readBLEDataHelper } from './reader';
import { writeBLEDataHelper } from './writer';

/**
 * Throws if the sensor doesn't offer the service, which getReady turns into the error state.
 */
function* findCharacteristics({ id }: BLEDevice) {
  const manager = getOrCreateManager();
  const services = yield* call([manager, 'discover'], id);
  console.info('Services of the sensor', services.map(service => service.id).join(', '));
  const service = services.find(candidate => candidate.id === BLE_SERVICE_UUID);
  if (!service) throw new Error('Service not found');
  return service.characteristics;
}

const requireBoth = (characteristics: readonly string[]) => {
  if (!characteristics.includes(BLE_CHARACTERISTIC_UUID_TX)) throw new Error('Write characteristics not found');
  if (!characteristics.includes(BLE_CHARACTERISTIC_UUID_RX)) throw new Error('Read characteristics not found');
};

/**
 * Runs inside the watcher through yield*, so the two forks are attached to the watcher and live on
 * when this function returns. A failed discovery ends in a stored error and a disconnect instead
 * of a throw, so the watcher can serve the next connection.
 */
function* getReady(device: BLEDevice, tasks: Task[]) {
  yield* put(setServiceAndCharsDiscoveryState(ServiceCharsDiscoveryState.GETTING_READY_RW));
  try {
    const characteristics = yield* findCharacteristics(device);
    // The splice empties the shared list and hands its tasks to the cancel. An old writer or
    // reader must be gone before the channels are emptied, or it could still take from them or put
    // into them.
    yield* cancel(tasks.splice(0));
    requireBoth(characteristics);
    // Before the forks, so that the new writer doesn't send a packet meant for an earlier link.
    emptyPacketChannels();
    tasks.push(
      yield* fork(writeBLEDataHelper, device, BLE_SERVICE_UUID, BLE_CHARACTERISTIC_UUID_TX),
      yield* fork(readBLEDataHelper, device, BLE_SERVICE_UUID, BLE_CHARACTERISTIC_UUID_RX),
    );
    // Told only after both forks, so whoever waits for this state finds the writer and the reader
    // started.
    yield* put(setServiceAndCharsDiscoveryState(ServiceCharsDiscoveryState.RW_READY));
  } catch (error) {
    console.warn('Error in Getting Ready RW:', describeError(error));
    yield* put(setServiceAndCharsDiscoveryState(ServiceCharsDiscoveryState.RW_DISCOVERY_ERROR, error));
    yield* put(ConnectionManagerActions.disconnectDevice());
  }
}

/**
 * Takes one update at a time: getReady holds up the loop until discovery has succeeded or failed.
 * It fills the list of tasks that is emptied here.
 */
export function* watchRWHandlerSaga() {
  const updates = yield* queueOf(ConnectionManagerActions.updateConnectionState);
  /** The writer and the reader of the link. */
  const tasks: Task[] = [];
  while (true) {
    const { state, device } = yield* take(updates);
    if (state === ConnectionStateType.DISCONNECTING) {
      // The list may be empty, if discovery never got as far as the forks; the cancel then does
      // nothing.
      yield* cancel(tasks.splice(0));
      yield* put(setServiceAndCharsDiscoveryState(ServiceCharsDiscoveryState.INIT));
    }
    if (state === ConnectionStateType.CONNECTED && device) yield* getReady(device, tasks);
  }
}
