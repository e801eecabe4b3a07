/*
 * Builds the title of the connection step, falling back to 'the device' when no device or no name
 * is there.
 */
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { getDeviceNameWithSrNo } from '../identity/sensorIdentity';

export const getConnectionStepTitle = (isReady: boolean, device?: Pick<BLEDevice, 'localName' | 'name'>): string =>
  `${isReady ? 'Connected' : 'Connecting'} to ${(device && getDeviceNameWithSrNo(device)) || 'the device'}`;
