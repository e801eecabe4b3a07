// One scan: from the phone's reports to the list in the store.
import { cancelled, delay, put, take } from 'typed-redux-saga';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import type { BLEDevice, BluetoothError, BluetoothManager } from '@/core/phone/bluetooth.types';
import { readPhoneSystem } from '@/core/phone/phoneSystem';
import { selectState } from '@/core/store';
import { bleManager } from '../manager';
import { eventQueue } from '../queues';
import { selectScan } from '../selectors';
import { ScanningHandlerActions, type ScanningFilter, ScanStatus } from './actions';
import { ScannedSensors, type ScanTimes } from './scannedSensors';

/** Android refuses whoever starts scans too often, and every change of state starts a new one. */
const startDelayMs = 1000;
const radioIsOff = 102;

const times: Record<'android' | 'ios', ScanTimes> = {
  android: { sweepMs: 1000, sweepPauseMs: 800 },
  ios: { sweepMs: 2000, sweepPauseMs: 1000 },
};

type Report = { sensors: readonly BLEDevice[]; error?: undefined } | { error: BluetoothError };

const listen = (manager: BluetoothManager, isLostDeviceCheckEnabled: boolean, filter: ScanningFilter) =>
  eventQueue<Report>(emit => {
    const publish = (sensors: readonly BLEDevice[]) => emit({ sensors });
    const heard = new ScannedSensors({ isLostDeviceCheckEnabled, filter, times: times[readPhoneSystem().os], publish });
    manager.startScan((error, device) => (error ? emit({ error }) : heard.hear(device)));
    return () => {
      manager.stopScan();
      heard.end();
    };
  });

function* onScanError(error: BluetoothError) {
  console.error('startBLEScan: startDeviceScan error : ', describeError(error));
  // The radio's own state says that it is off, and scanning goes on when it returns.
  if (error.errorCode !== radioIsOff) yield* put(ScanningHandlerActions.setScanStop(true, error));
}

function* publishReports(manager: BluetoothManager, isLostDeviceCheckEnabled: boolean, filter: ScanningFilter) {
  const reports = listen(manager, isLostDeviceCheckEnabled, filter);
  try {
    while (true) {
      const report = yield* take(reports);
      if (report.error) return report.error;
      yield* put(ScanningHandlerActions.updateScannedDeviceList(report.sensors));
    }
  } finally {
    reports.close();
  }
}

function* scan(isLostDeviceCheckEnabled: boolean, filter: ScanningFilter) {
  yield* delay(startDelayMs);
  if (!bleManager.globalObject) {
    console.error('BLE Manager object is undefined');
    return;
  }
  // "Retry Scan" sets the status to "disabled" after it has started the new scan, so it is corrected here.
  if ((yield* selectState(selectScan)).status !== ScanStatus.enabled) yield* put(ScanningHandlerActions.scanEnabled());
  yield* onScanError(yield* publishReports(bleManager.globalObject, isLostDeviceCheckEnabled, filter));
}

export const ScanningTask = (isLostDeviceCheckEnabled = true, scanningFilterFunction: ScanningFilter = () => true) =>
  function* scanningTask() {
    try {
      yield* scan(isLostDeviceCheckEnabled, scanningFilterFunction);
    } catch (error) {
      VTBugsnag.notify(`BLE Scanning Stopped, error: ${JSON.stringify(describeError(error))}`);
    } finally {
      if (yield* cancelled()) yield* put(ScanningHandlerActions.updateScannedDeviceList([]));
      console.info('Scanning Stopped!');
    }
  };
