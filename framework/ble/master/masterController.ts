// Starts and stops the framework's modules in the one order that works.
import { all, call, put, takeLatest } from 'typed-redux-saga';
import { BLELocationActions } from '../checks/actions';
import { ConnectionManagerActions } from '../connection/actions';
import { ReadWriteWrapperActions } from '../readWrite/actions';
import { ScanningHandlerActions } from '../scan/actions';
import { BLEFrameworkMasterControllerActions } from './actions';

const { startBleFrameworkModules, stopBleFrameworkModules } = BLEFrameworkMasterControllerActions;

/**
 * The puts go out one after the other, so the filter and the setup after connecting are handed
 * over before scanning restarts and can find a sensor.
 */
function* start({
  isLocationRequired = false,
  isLostDeviceCheckEnabled,
  postConnectionSetup,
  scanningFilterFunction,
}: ReturnType<typeof startBleFrameworkModules>) {
  console.info('Start BLE Framework modules');
  // Drops a link that an earlier start left. Through onDisconnect it also resets the wrapper for
  // reading and writing.
  yield* put(ConnectionManagerActions.disconnectDevice());
  yield* put(ScanningHandlerActions.setScanningCustomizations(isLostDeviceCheckEnabled, scanningFilterFunction));
  yield* put(ConnectionManagerActions.setConnectionManagerPostSetup(postConnectionSetup));
  yield* put(BLELocationActions.initiateCheckBLEAndLocation(isLocationRequired));
  // Cleared before the restart is asked for, so that the restart doesn't meet a stop still in
  // force.
  yield* put(ScanningHandlerActions.setScanStop(false));
  yield* put(ScanningHandlerActions.restartScan());
}

function* stop() {
  console.info('Stopped BLE Framework modules');
  yield* put(BLELocationActions.cancelBLEAndLocationCheck());
  yield* put(ConnectionManagerActions.disconnectDevice());
}

function* masterControllerSaga(action: ReturnType<typeof startBleFrameworkModules | typeof stopBleFrameworkModules>) {
  if (action.type === startBleFrameworkModules.type) yield* start(action);
  else yield* stop();
}

/**
 * Runs for each disconnect request, whoever sends it: start and stop here, or the link's saga
 * after a failed discovery.
 */
function* onDisconnect() {
  console.info('Disconnect Device Action in Master Controller');
  yield* put(ReadWriteWrapperActions.resetReadWriteWrapper());
}

/**
 * One watcher takes both types, so a stop cancels a start still under way and the other way round.
 * With a watcher for each, their steps could mix.
 */
function* watchMasterControllerSaga() {
  yield* takeLatest([startBleFrameworkModules.type, stopBleFrameworkModules.type], masterControllerSaga);
}

function* watchMasterControllerDeviceDisconnectSaga() {
  yield* takeLatest(ConnectionManagerActions.disconnectDevice.type, onDisconnect);
}

export function* masterControllerRootSaga() {
  yield* all([call(watchMasterControllerSaga), call(watchMasterControllerDeviceDisconnectSaga)]);
}
