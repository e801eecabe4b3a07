// The phone's one radio manager. Whoever needs it first creates it, and it stays for the whole run of the app.
import { createBluetoothManager } from '@/core/phone/bluetooth';
import type { BluetoothManager } from '@/core/phone/bluetooth.types';

export const bleManager: { globalObject?: BluetoothManager } = {};

export const getOrCreateManager = (): BluetoothManager => (bleManager.globalObject ??= createBluetoothManager());
