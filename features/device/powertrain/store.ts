// What the store root takes from here: update functions and watchers.
import { combineReducers } from 'redux';
import { idleSlice } from '@/core/reducer';
import {
  createPowertrain,
  deletePowertrain,
  editPowertrain,
  getPowertrain,
  getPowertrainComponents,
} from './cloud/reducers';
import { mountpointMap } from './mountpointMap/reducer';

export const powertrainReducer = combineReducers({
  createPowertrain,
  getPowertrainComponents,
  getPowertrain,
  mountpointMap,
  editPowertrain,
  deletePowertrain,
});
export const powertrainsScreenReducer = idleSlice({ status: 'INIT' });

export { watchPowertrainSaga } from './cloud/watcher';
export { powertrainController } from './form/reducer';
