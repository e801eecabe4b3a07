// What the store root takes from here: update functions and watchers.
import { idleWatcher } from '@/core/sagas/idleWatcher';

export { vaControllerReducer } from './slices';
export { watchFetchOrbitPlotDataSaga } from './requests/orbitPlotData';
export const vaControllerRootSaga = idleWatcher;
