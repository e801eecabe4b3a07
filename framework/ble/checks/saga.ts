// Watches Bluetooth and location while somebody needs a sensor.
import { call, cancel, fork, put, race, takeLatest } from 'typed-redux-saga';
import { readPhoneSystem } from '@/core/phone/phoneSystem';
import { takeNext } from '../queues';
import { BLELocationActions as actions, LocationStateTypes } from './actions';
import { initiateBLEPermissionAndStateListener, initiateLocationPermissionAndStateListener } from './listeners';

/**
 * The listener is cancelled before the state is reset, so no late report can overwrite Unknown.
 * When this saga is itself cancelled from outside, the reset is skipped and left to whoever
 * cancelled it.
 */
function* bleManagerSaga() {
  const listener = yield* fork(initiateBLEPermissionAndStateListener);
  yield* takeNext(actions.cancelBLECheck);
  yield* cancel(listener);
  yield* put(actions.updateBleState('Unknown'));
  console.warn('Cancelled BLE Manager Tasks');
}

function* locationManagerSaga() {
  const listener = yield* fork(initiateLocationPermissionAndStateListener);
  yield* takeNext(actions.cancelLocationCheck);
  yield* cancel(listener);
  yield* put(actions.updateLocationState(LocationStateTypes.LOCATION_STATE_UNKNOWN));
  console.warn('Cancelled Location Manager Tasks');
}

/** Two permission questions at once confuse people, and some phones drop one of them. */
const asksOneByOne = () => {
  const { os, hasNearbyDevicesPermission } = readPhoneSystem();
  return os === 'ios' || hasNearbyDevicesPermission;
};

/**
 * Both managers are attached forks, so a call to this saga lasts as long as they do.
 */
function* runChecks(isLocationRequired: boolean) {
  if (isLocationRequired) {
    yield* fork(locationManagerSaga);
    // The first report comes only after the location question is answered on iOS, and the
    // Bluetooth question starts after it. It arrives asynchronously, so this take is already
    // waiting when it comes.
    if (asksOneByOne()) yield* takeNext(actions.updateLocationState);
  } else yield* put(actions.updateLocationState(LocationStateTypes.LOCATION_NOT_REQUIRED));
  yield* fork(bleManagerSaga);
}

function* bleAndLocationManagerSaga({ isLocationRequired }: ReturnType<typeof actions.initiateCheckBLEAndLocation>) {
  // The checks never end by themselves: the race ends them, whatever they wait for.
  yield* race([call(runChecks, isLocationRequired), takeNext(actions.cancelBLEAndLocationCheck)]);
  // Reached when the race ends, not when takeLatest replaces this saga with a newer one. A
  // restarted check therefore does not flash through the unknown states.
  yield* put(actions.updateLocationState(LocationStateTypes.LOCATION_STATE_UNKNOWN));
  yield* put(actions.updateBleState('Unknown'));
  console.info('Cancelled Location and BLE Manager Tasks');
}

export function* watchBLEAndLocationSaga() {
  yield* takeLatest(actions.initiateCheckBLEAndLocation.type, bleAndLocationManagerSaga);
}

/**
 * Watches Bluetooth alone, without waiting for any location report.
 */
export function* watchBLESaga() {
  yield* takeLatest(actions.initiateCheckBLE.type, bleManagerSaga);
}

export function* watchLocationSaga() {
  yield* takeLatest(actions.initiateCheckLocation.type, locationManagerSaga);
}
