// What the store root takes from here: update functions and watchers.
export { exportDeviceData } from './exportData/reducer';
export { getExportDeviceDataWatchingSagas } from './exportData/exportData';
export { liveData } from './liveData/reducer';
export { watchLiveDataSubscriptionInitSaga } from './liveData/saga';
export {
  getSensorDashboardReducer,
  getWidgetDataReducer,
  watchGetSensorDashboardSaga,
  watchGetWidgetDataSaga,
} from './sensorDashboard/sensorDashboard';
export { sensorSettingsReducer } from './sensorSettings/reducer';
