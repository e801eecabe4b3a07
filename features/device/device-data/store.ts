// What the store root takes from here: update functions and watchers.
export { exportDeviceData } from './exportData/reducer';
export { getExportDeviceDataWatchingSagas } from './exportData/saga';
export { liveData } from './liveData/reducer';
export { watchLiveDataSubscriptionInitSaga } from './liveData/saga';
export { getSensorDashboardReducer, getWidgetDataReducer } from './sensorDashboard/reducers';
export { watchGetSensorDashboardSaga, watchGetWidgetDataSaga } from './sensorDashboard/saga';
export { sensorSettingsReducer } from './sensorSettings/reducer';
