// The door for everybody who talks to a sensor: actions, states, request texts, selectors and pure functions.
export type { BLEDevice, BleState } from '@/core/phone/bluetooth.types';
export * from './checks/actions';
export * from './connection/actions';
export * from './identity/deviceTypes';
export * from './identity/sensorIdentity';
export * from './link/actions';
export * from './master/actions';
export type { McuType, PacketType, SwModuleType } from './packets/codes';
export * from './packets/types';
export { getChunk } from './packets/writeData';
export * from './readWrite/actions';
export * from './readWrite/messageTypes';
export { ScanningHandlerActions, ScanningHandlerActionTypes, ScanStatus } from './scan/actions';
export * from './selectors';
export * from './checks/fixes';
export { getConnectionStepTitle } from './steps/connectionStepTitle';
export { type BLEPurpose, hintTextFor } from './steps/hintText';
export { bleConnectionManagerPostConnectionSetup } from './link/sagas/postConnectionSetup';
