/*
 * Holds what screens show about scanning, as reported by the scanning workflow and the retry
 * button.
 */
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { reducerOf } from '@/core/reducer';
import { resetScannedDeviceList, ScanningHandlerActions as actions, ScanStatus } from './actions';

interface ScanningHandlerState {
  /** The sensors in range, strongest first. */
  scannedDeviceList: readonly BLEDevice[];
  status: ScanStatus;
  /** A failure ended scanning until somebody asks again. */
  isScanStopped: boolean;
  error?: unknown;
  lostDeviceCheckEnabled?: boolean;
}

const initial: ScanningHandlerState = { scannedDeviceList: [], status: ScanStatus.disabled, isScanStopped: false };

export const ScanningHandlerReducer = reducerOf(initial, on => {
  on(actions.updateScannedDeviceList, (state, { scannedDeviceList }) => ({ ...state, scannedDeviceList }));
  // The reset also forgets the customizations and the stop, not just the sensors.
  on(resetScannedDeviceList, () => initial);
  // A new status empties the list even if it equals the old one, so sensors show again only after
  // the next publication.
  on(actions.updateScanStatus, (state, { status, error }) => ({ ...state, status, error, scannedDeviceList: [] }));
  on(actions.setScanningCustomizations, (state, { isLostDeviceCheckEnabled }) => ({
    ...state,
    lostDeviceCheckEnabled: isLostDeviceCheckEnabled,
  }));
  // Status and list stay as they are here; the workflow answers a stop with its own status action.
  on(actions.setScanStop, (state, { isScanStopped, error }) => ({ ...state, isScanStopped, error }));
});
