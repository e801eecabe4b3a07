// What other features may use of the sensors' data. Components are in views.ts, so that workflows never load the kit.
export { EXPORT_DATA_ACTION_TYPES, exportDataActions } from './exportData/actions';
export { DEVICE_LIVE_DATA_ACTION_TYPES, liveDataActions } from './liveData/actions';
export { useGetCurrentDate, useGetLiveData } from './liveData/useLiveData';
export {
  DEVICE_DATA_ACTIONS,
  deviceDataActions,
  SENSOR_LIST_ACTIONS,
  sensorListActions,
  TOPIC_ACTIONS,
  topicActions,
} from './messages';
export * from './selectors';
export { SENSOR_SETTINGS_ACTIONS, sensorSettingsActions } from './sensorSettings/actions';
