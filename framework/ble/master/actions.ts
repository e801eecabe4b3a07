/*
 * Defines two layers of start and stop messages. Screens send the outer pair and say only whether
 * they need location; the inner pair drives the modules and also carries the filter for scanning
 * and the setup to run after connecting.
 */
import { action } from '@/core/sagas/operation';
import type { PostConnectionSetup } from '../connection/actions';
import type { ScanningFilter } from '../scan/actions';

/** What screens send when they open and when they are left. */
export const BleMasterControllerWrapperActions = {
  startBLEFramework: action('START_BLE_FRAMEWORK_WRAPPER', (isLocationRequired: boolean) => ({ isLocationRequired })),
  stopBLEFramework: action('STOP_BLE_FRAMEWORK_WRAPPER'),
};

/**
 * Every argument of the start may be left out: the master controller takes a missing
 * isLocationRequired as false and hands the others on as undefined.
 */
export const BLEFrameworkMasterControllerActions = {
  startBleFrameworkModules: action(
    'START_BLE_FRAMEWORK',
    (
      isLocationRequired?: boolean,
      isLostDeviceCheckEnabled?: boolean,
      postConnectionSetup?: PostConnectionSetup,
      scanningFilterFunction?: ScanningFilter,
    ) => ({ isLocationRequired, isLostDeviceCheckEnabled, postConnectionSetup, scanningFilterFunction }),
  ),
  stopBleFrameworkModules: action('STOP_BLE_FRAMEWORK'),
};

export const START_BLE_FRAMEWORK = BLEFrameworkMasterControllerActions.startBleFrameworkModules.type;
export const STOP_BLE_FRAMEWORK = BLEFrameworkMasterControllerActions.stopBleFrameworkModules.type;
