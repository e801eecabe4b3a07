// What the store root takes from here: update functions and watchers.
import { combineReducers } from 'redux';
import {
  createPowertrain,
  deletePowertrain,
  editPowertrain,
  getPowertrain,
  getPowertrainComponents,
} from './cloud/requests';
import { mountpointMap } from './mountpointMap/reducer';

export const powertrainReducer = combineReducers({
  createPowertrain,
  getPowertrainComponents,
  getPowertrain,
  mountpointMap,
  editPowertrain,
  deletePowertrain,
});

export { watchPowertrainSaga } from './cloud/requests';
export { powertrainController } from './form/reducer';
export { powertrainsScreenReducer } from './overview/selection/reducer';
