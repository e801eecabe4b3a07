// What the store root takes from here: update functions and watchers.
import { idleSlice } from '@/core/reducer';
import { idleWatcher } from '@/core/sagas/idleWatcher';

export const powertrainReducer = idleSlice({ status: 'INIT' });
export const powertrainController = idleSlice({ status: 'INIT' });
export const powertrainsScreenReducer = idleSlice({ status: 'INIT' });

export const watchPowertrainSaga = idleWatcher;
