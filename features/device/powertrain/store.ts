// What the store root takes from here: update functions and watchers.
import { combineReducers } from 'redux';
import { idleSlice } from '@/core/reducer';
import { getPowertrain } from './getPowertrainReducer';

export const powertrainReducer = combineReducers({
  getPowertrain,
  editPowertrain: idleSlice<{ status: string }>({ status: 'INIT' }),
});
export const powertrainController = idleSlice({ status: 'INIT' });
export const powertrainsScreenReducer = idleSlice({ status: 'INIT' });

export { watchPowertrainSaga } from './sagas/watcher';
