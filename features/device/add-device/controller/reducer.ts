/*
 * Keeps in the store how far a set-up has come, and combines that with the state of the WiFi
 * submodule. A start, a success and a reset each replace the whole state, so nothing of the last
 * sensor remains, while naming the sensor only adds to it.
 */
import { combineReducers } from 'redux';
import { reducerOf } from '@/core/reducer';
import { DeviceValidityCheckerActions } from '../validity/actions';
import { wifiSubmoduleReducer } from '../wifi/reducer';
import { type ProvisionedDevice, ProvisionMasterControllerActions as actions } from './actions';

export interface ProvisionMasterControllerState {
  status: 'INIT' | 'PROGRESS' | 'SUCCESS' | 'FAILURE';
  deviceDetails?: ProvisionedDevice;
  /** Of the connected sensor, until the installer has read how its set-up ended. */
  serialNumber?: string;
}

const initial: ProvisionMasterControllerState = { status: 'INIT' };

export const provisionMasterControllerReducer = reducerOf(initial, on => {
  on(actions.startProvisionMasterController, () => ({ status: 'PROGRESS' }));
  // The details are undefined after a sensor only got another network.
  on(actions.provisionMasterControllerSuccess, (_, { deviceDetails }) => ({ status: 'SUCCESS', deviceDetails }));
  // Carries the serial number over, because the failure report reads it after this action.
  on(actions.provisionMasterControllerFailure, ({ serialNumber }) => ({ status: 'FAILURE', serialNumber }));
  on(DeviceValidityCheckerActions.sensorNamed, (state, { serialNumber }) => ({ ...state, serialNumber }));
  on(actions.resetProvisionMasterController, () => initial);
});

export const provisioningModuleReducer = combineReducers({
  wifiSubmodule: wifiSubmoduleReducer,
  provisionMasterController: provisionMasterControllerReducer,
});
