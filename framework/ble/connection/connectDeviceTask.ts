/*
 * Carries one connection attempt from CONNECTING to CONNECTED or DISCONNECTED and reports each
 * state to the store. It first ends what an earlier attempt left, then connects by id and runs the
 * optional set-up, whose returned record is the one the store keeps. A failed connect or set-up is
 * caught here, so it doesn't bring down the saga that forked the attempt.
 */
import { call, put } from 'typed-redux-saga';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import type { BLEDevice, BluetoothManager } from '@/core/phone/bluetooth.types';
import { bleManager } from '../manager';
import { ConnectionManagerActions, ConnectionStateType, type PostConnectionSetup } from './actions';
import { disconnectBLEDevice, setLastConnectAttemptedDevice } from './disconnectBLEDevice';

const { updateConnectionState, connectionManagerError } = ConnectionManagerActions;

function* connect(manager: BluetoothManager, device: BLEDevice, setUp?: PostConnectionSetup) {
  yield* call(disconnectBLEDevice);
  // Must come after the disconnect, which still reads the former id, and before the connect, so
  // that an attempt cancelled halfway can be ended by its id.
  setLastConnectAttemptedDevice(device.id);
  yield* call([manager, 'connect'], device.id);
  return setUp ? yield* call(setUp, device) : device;
}

export function* connectDeviceTaskSaga(
  { device }: Pick<ReturnType<typeof ConnectionManagerActions.connectDevice>, 'device'>,
  postConnectionSetup?: PostConnectionSetup,
) {
  const manager = bleManager.globalObject;
  if (!manager) {
    VTBugsnag.notify('BLE Manager singleton is undefined! Cannot proceed to connection');
    return;
  }
  yield* put(updateConnectionState(ConnectionStateType.CONNECTING, device));
  try {
    const connected = yield* connect(manager, device, postConnectionSetup);
    yield* put(updateConnectionState(ConnectionStateType.CONNECTED, connected));
  } catch (error) {
    yield* put(connectionManagerError(error));
    yield* put(updateConnectionState(ConnectionStateType.DISCONNECTING, device));
    console.warn('connectToDevice error : ', describeError(error));
    // A link whose set-up failed may still stand, and a connected sensor is heard by no scan.
    yield* call(disconnectBLEDevice);
    yield* put(updateConnectionState(ConnectionStateType.DISCONNECTED));
  }
}
