/*
 * Turns a screen's start or stop into the framework's own. A start gains what this app's sensors
 * need: the filter for scanning, the setup after connecting and the check for lost devices. A stop
 * is passed on without additions.
 */
import { put, takeLatest } from 'typed-redux-saga';
import { readPhoneSystem } from '@/core/phone/phoneSystem';
import { bleScanningFilterFunction } from '../identity/sensorIdentity';
import { bleConnectionManagerPostConnectionSetup } from '../link/postConnectionSetup';
import { BleMasterControllerWrapperActions as wrapper, BLEFrameworkMasterControllerActions } from './actions';

const { startBleFrameworkModules, stopBleFrameworkModules } = BLEFrameworkMasterControllerActions;

type WrapperAction = ReturnType<typeof wrapper.startBLEFramework | typeof wrapper.stopBLEFramework>;

export function* bleMasterControllerWrapperSaga(action: WrapperAction) {
  if (action.type === wrapper.stopBLEFramework.type) {
    yield* put(stopBleFrameworkModules());
    return;
  }
  // Android finds nothing without location, whatever the screen needs it for.
  const isLocationRequired = action.isLocationRequired || readPhoneSystem().os === 'android';
  yield* put(
    startBleFrameworkModules(
      isLocationRequired,
      true,
      bleConnectionManagerPostConnectionSetup,
      bleScanningFilterFunction,
    ),
  );
}

/**
 * Both types share one watcher, so the latest message wins when one screen closes as another
 * opens.
 */
export function* watchBLEMasterControllerWrapperSaga() {
  yield* takeLatest([wrapper.startBLEFramework.type, wrapper.stopBLEFramework.type], bleMasterControllerWrapperSaga);
}
