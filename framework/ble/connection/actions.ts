import type { SagaGenerator } from 'typed-redux-saga';
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { action } from '@/core/sagas/operation';

export enum ConnectionStateType {
  DISCONNECTED,
  DISCONNECTING,
  CONNECTING,
  CONNECTED,
}

/** Given the connected sensor, returns the record to keep, or fails. */
export type PostConnectionSetup = (device: BLEDevice) => SagaGenerator<BLEDevice>;

export const ConnectionManagerActions = {
  /** A link that only makes the sensor wink isn't the caller's, who never picked it. */
  connectDevice: action('CONNECT_BLE_DEVICE', (device: BLEDevice, isForWink?: boolean) => ({
    device,
    isForWink: isForWink === true,
  })),
  disconnectDevice: action('DISCONNECT_BLE_DEVICE', (device?: BLEDevice) => ({ device })),
  /** The present sensor won't be connected again by itself. */
  leaveDevice: action('LEAVE_BLE_DEVICE'),
  updateConnectionState: action('UPDATE_CONNECTION_STATE', (state: ConnectionStateType, device?: BLEDevice) => ({
    state,
    device,
  })),
  connectionManagerError: action('ERROR_CONNECTION_MANAGER', (error: unknown) => ({ error })),
  setConnectionManagerPostSetup: action(
    'SET_CONNECTION_MANAGER_POST_SETUP',
    (postConnectionSetup?: PostConnectionSetup) => ({ postConnectionSetup }),
  ),
};
