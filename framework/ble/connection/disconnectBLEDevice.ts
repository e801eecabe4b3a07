/*
 * Remembers which sensor was last attempted, so that its connection can be cancelled later by
 * callers that don't know it.
 */
import { keyLastConnectedDeviceId } from '@/core/config/storageKeys';
import Storage from '@/core/utils/sessionStore';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { BLEDevice, BluetoothError } from '@/core/phone/bluetooth.types';
import { bleManager } from '../manager';

export const setLastConnectAttemptedDevice = (id: string): void => Storage.setItem(keyLastConnectedDeviceId, id);

/** Ends what the last attempt left on the phone, whichever sensor is given. Never fails. */
export const disconnectBLEDevice = async (device?: Pick<BLEDevice, 'id'>): Promise<void> => {
  // The stored id wins: after an attempt on A, a call with B still cancels A. The argument counts
  // only while nothing is stored.
  const id = Storage.getItem<string>(keyLastConnectedDeviceId) ?? device?.id;
  if (!bleManager.globalObject || !id) return;
  try {
    const cancelledId = await bleManager.globalObject.cancel(id);
    console.debug(`cancelled connection for device id: ${cancelledId}`);
  } catch (error) {
    // An error without a reason is dropped without notice; only one with a reason is reported.
    const reason = (error as Partial<BluetoothError> | null)?.reason;
    if (reason) VTBugsnag.notify(`disconnectBLEDevice error: ${reason}`);
  }
};
