// What the store root takes from here: update functions and watchers.
import { idleSlice } from '@/core/reducer';
import { idleWatcher } from '@/core/sagas/idleWatcher';

export const fcmTokenReducer = idleSlice({ status: 'INIT' });
export const deleteFCMTokenReducer = idleSlice({ status: 'INIT' });

export const watchAddFCMTokenRequest = idleWatcher;
export const watchDeleteFCMTokenRequest = idleWatcher;
