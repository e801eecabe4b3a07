// What the store root takes from here: update functions and watchers.
import { idleSlice } from '@/core/reducer';
import { idleWatcher } from '@/core/sagas/idleWatcher';

export const vaControllerReducer = idleSlice({ status: 'INIT' });

export const vaControllerRootSaga = idleWatcher;
export const watchFetchOrbitPlotDataSaga = idleWatcher;
