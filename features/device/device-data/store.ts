// What the store root takes from here: update functions and watchers.
import { idleSlice } from '@/core/reducer';
import { idleWatcher } from '@/core/sagas/idleWatcher';

export const exportDeviceData = idleSlice({ status: 'INIT' });
export const liveData = idleSlice({ status: 'INIT' });
export const rawDatapoints = idleSlice({ status: 'INIT' });
export const getSensorDashboardReducer = idleSlice({ status: 'INIT' });
export const getWidgetDataReducer = idleSlice({ status: 'INIT' });

export const getExportDeviceDataWatchingSagas = idleWatcher;
export const watchDeviceDataSaga = idleWatcher;
export const watchLiveDataSubscriptionInitSaga = idleWatcher;
export const watchRawDatapointListSaga = idleWatcher;
export const watchGetSensorDashboardSaga = idleWatcher;
export const watchGetWidgetDataSaga = idleWatcher;
