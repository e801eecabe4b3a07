import { combineReducers } from 'redux';
import { reducerOf } from '@/core/reducer';
import { wifiSubmoduleReducer } from '../wifi/reducer';
import { type ProvisionedDevice, ProvisionMasterControllerActions as actions } from './actions';

export interface ProvisionMasterControllerState {
  status: 'INIT' | 'PROGRESS' | 'SUCCESS' | 'FAILURE';
  deviceDetails?: ProvisionedDevice;
}

const initial: ProvisionMasterControllerState = { status: 'INIT' };

export const provisionMasterControllerReducer = reducerOf(initial, on => {
  on(actions.startProvisionMasterController, () => ({ status: 'PROGRESS' }));
  on(actions.provisionMasterControllerSuccess, (_, { deviceDetails }) => ({ status: 'SUCCESS', deviceDetails }));
  on(actions.provisionMasterControllerFailure, () => ({ status: 'FAILURE' }));
  on(actions.resetProvisionMasterController, () => initial);
});

export const provisioningModuleReducer = combineReducers({
  wifiSubmodule: wifiSubmoduleReducer,
  provisionMasterController: provisionMasterControllerReducer,
});
