/*
 * Names the states that a check of location can report, lists those in which scanning is possible,
 * and defines the actions that start, cancel and report the checks of Bluetooth and location. The
 * checks can be started together or one by one, and each has its own update action.
 */
import type { BleState } from '@/core/phone/bluetooth.types';
import { action } from '@/core/sagas/operation';

/**
 * The values are numbers by position, starting at 0, so the first state is falsy and a member
 * inserted in between shifts those after it.
 */
export enum LocationStateTypes {
  LOCATION_STATE_ON_IOS,
  LOCATION_STATE_ON_HIGH_ACCURACY,
  /**
   * On, yet not among locationStatesForScanning; the same holds for a granted permission alone.
   */
  LOCATION_STATE_ON_LOW_ACCURACY,
  LOCATION_STATE_OFF,
  LOCATION_PERMISSION_GRANTED,
  LOCATION_PERMISSION_NOT_GRANTED,
  /** Only the phone's settings can change it. */
  LOCATION_PERMISSION_PERMANENTLY_DENIED,
  LOCATION_SERVICE_DISABLED,
  LOCATION_NOT_REQUIRED,
  LOCATION_STATE_UNKNOWN,
  LOCATION_PERMISSION_OTHER,
  /** Android was allowed to tell only the region: scans hear nothing then. */
  LOCATION_PERMISSION_APPROXIMATE,
}

/** Without one of these no phone finds a sensor. */
export const locationStatesForScanning: readonly LocationStateTypes[] = [
  LocationStateTypes.LOCATION_NOT_REQUIRED,
  LocationStateTypes.LOCATION_STATE_ON_HIGH_ACCURACY,
  LocationStateTypes.LOCATION_STATE_ON_IOS,
];

export const BLELocationActions = {
  initiateCheckBLEAndLocation: action('CHECK_BLE_LOC_STATE_AND_PERMISSION', (isLocationRequired: boolean) => ({
    isLocationRequired,
  })),
  cancelBLEAndLocationCheck: action('RESET_BLE_LOCATION_STATE'),
  initiateCheckBLE: action('CHECK_BLE_STATE_AND_PERMISSION'),
  cancelBLECheck: action('RESET_BLE_STATE'),
  initiateCheckLocation: action('CHECK_LOC_STATE_AND_PERMISSION'),
  cancelLocationCheck: action('RESET_LOCATION_STATE'),
  updateBleState: action('UPDATE_BLE_STATE', (state: BleState) => ({ state })),
  updateLocationState: action('UPDATE_LOCATION_STATE', (state: LocationStateTypes) => ({ state })),
};
