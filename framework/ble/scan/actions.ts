import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { action } from '@/core/sagas/operation';

export enum ScanStatus {
  enabled,
  disabled,
  stopped,
}

/** Decides whether a sensor that was heard is listed. */
export type ScanningFilter = (device: BLEDevice) => boolean;

const updateScanStatus = action('UPDATE_SCAN_STATUS', (status: ScanStatus, error?: unknown) => ({ status, error }));
const scanDisabled = () => updateScanStatus(ScanStatus.disabled);

export const ScanningHandlerActions = {
  updateScanStatus,
  /** Only shows the scan as ended. What starts a new one is `setScanStop(false)`, which is sent before it. */
  restartScan: scanDisabled,
  scanDisabled,
  scanEnabled: () => updateScanStatus(ScanStatus.enabled),
  setScanStop: action('STOP_SCAN_STATUS', (isScanStopped: boolean, error?: unknown) => ({ isScanStopped, error })),
  setScanningCustomizations: action(
    'SET_SCANNING_CUSTOMIZATIONS',
    (isLostDeviceCheckEnabled?: boolean, scanningFilterFunction?: ScanningFilter) => ({
      isLostDeviceCheckEnabled,
      scanningFilterFunction,
    }),
  ),
  updateScannedDeviceList: action('UPDATE_BLE_SCAN_DEVICE_LIST', (scannedDeviceList: readonly BLEDevice[]) => ({
    scannedDeviceList,
  })),
};

const resetScannedDeviceList = action('RESET_BLE_SCAN_DEVICE_LIST');

export { resetScannedDeviceList };
