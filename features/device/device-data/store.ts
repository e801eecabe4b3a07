// What the store root takes from here: update functions and watchers.
import { all, call } from 'typed-redux-saga';
import { idleSlice } from '@/core/reducer';
import { idleWatcher } from '@/core/sagas/idleWatcher';
import { watchDatapointsSagas } from './datapoints/sagas/watcher';
import { watchHistoricalDataSaga } from './historicalData/sagas/watcher';

export { datapointReducer } from './datapoints/reducer';
export { historicalReducer } from './historicalData/reducer';
export { rawDatapoints } from './rawDatapoints/reducer';

export const exportDeviceData = idleSlice({ status: 'INIT' });
export const liveData = idleSlice({ status: 'INIT' });
export const getSensorDashboardReducer = idleSlice({ status: 'INIT' });
export const getWidgetDataReducer = idleSlice({ status: 'INIT' });

export function* watchDeviceDataSaga() {
  yield* all([call(watchDatapointsSagas), call(watchHistoricalDataSaga)]);
}

export { watchRawDatapointListSaga } from './rawDatapoints/sagas/watcher';

export const getExportDeviceDataWatchingSagas = idleWatcher;
export const watchLiveDataSubscriptionInitSaga = idleWatcher;
export const watchGetSensorDashboardSaga = idleWatcher;
export const watchGetWidgetDataSaga = idleWatcher;
