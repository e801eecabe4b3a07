// What the store root takes from here: update functions and watchers.
import { all, call } from 'typed-redux-saga';
import {
  watchChartConfigSaga,
  watchDatapointsSagas,
  watchDataSaga,
  watchSetDataSaga,
  watchTopicSaga,
} from './datapoints/saga';
import { watchHistoricalDataSaga } from './historicalData/saga';

export { datapointReducer } from './datapoints/reducer';
export { exportDeviceData } from './exportData/reducer';
export { getExportDeviceDataWatchingSagas } from './exportData/saga';
export { historicalReducer } from './historicalData/reducer';
export { liveData } from './liveData/reducer';
export { watchLiveDataSubscriptionInitSaga } from './liveData/saga';
export { rawDatapoints } from './rawDatapoints/reducer';
export { watchRawDatapointListSaga } from './rawDatapoints/saga';
export { getSensorDashboardReducer, getWidgetDataReducer } from './sensorDashboard/reducers';
export { watchGetSensorDashboardSaga, watchGetWidgetDataSaga } from './sensorDashboard/saga';
export { sensorSettingsReducer } from './sensorSettings/reducer';

export function* watchDeviceDataSaga() {
  yield* all(
    [
      watchDatapointsSagas,
      watchHistoricalDataSaga,
      watchTopicSaga,
      watchChartConfigSaga,
      watchDataSaga,
      watchSetDataSaga,
    ].map(watcher => call(watcher)),
  );
}
