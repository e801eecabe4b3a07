/*
 * Builds the framework's branch of the store from the reducers of its modules, and adds a flag for
 * whether the framework was started. The modules' states stay apart under their keys, and each
 * action is offered to all of the reducers.
 */
import { combineReducers } from 'redux';
import { reducerOf } from '@/core/reducer';
import { BLEManagerReducer, LocationManagerReducer } from '../checks/reducer';
import { ConnectionManagerReducer, connectRequestReducer } from '../connection/reducer';
import { RWHandlerReducer } from '../link/reducer';
import { ReadWriteWrapperReducer } from '../readWrite/reducer';
import { ScanningHandlerReducer } from '../scan/reducer';
import { BLEFrameworkMasterControllerActions as actions } from './actions';

/**
 * The flag follows the request, not its outcome: redux-saga lets reducers see an action before
 * sagas do.
 */
export const MasterControllerReducer = reducerOf({ isRunning: false }, on => {
  on(actions.startBleFrameworkModules, () => ({ isRunning: true }));
  on(actions.stopBleFrameworkModules, () => ({ isRunning: false }));
});

export const bleFrameworkReducer = combineReducers({
  bleManager: BLEManagerReducer,
  locationManager: LocationManagerReducer,
  scanningHandler: ScanningHandlerReducer,
  connectionManager: ConnectionManagerReducer,
  rwHandler: RWHandlerReducer,
  readWriteWrapper: ReadWriteWrapperReducer,
  masterController: MasterControllerReducer,
  connectRequest: connectRequestReducer,
});
