// What the store root takes from here: update functions and watchers.
import { idleSlice } from '@/core/reducer';
import { idleWatcher } from '@/core/sagas/idleWatcher';

export const offlineDataUploadHandlerReducer = idleSlice({ status: 'INIT' });

export const offlineDataUploadHandlerRootSaga = idleWatcher;
