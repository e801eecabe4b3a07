// What other features may use of the sensors' data. Components are in views.ts, so that workflows never load the kit.
export { DATAPOINT_ACTIONS, datapointActions } from './datapoints/actions';
export { datapointsMap, datapointsMapGasSensor, orderDatapoints, orderGasSensorDatapoints } from './datapoints/order';
export { LIVE_DATA_CONFIG_STATUS, VIEW_CONFIG_STATUS } from './datapoints/types';
export type { DatapointsRequest, DatapointsState, DatapointTopics } from './datapoints/types';
export { hideSensor, VIEW_TYPE } from './datapoints/widgets';
export { EXPORT_DATA_ACTION_TYPES, exportDataActions } from './exportData/actions';
export { getScaledValue } from './getScaledValue';
export { DeviceHistoricalDataFetchActions, DeviceHistoricalDataFetchActionTypes } from './historicalData/actions';
export { getHistoricalDataWithoutSampling, getHistoricalDataWithSampling } from './historicalData/requests';
export type { NewestReadings, SampledReadings } from './historicalData/requests';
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
export { RawDatapointsActions, RawDatapointsActionTypes } from './rawDatapoints/actions';
export { mergeDeviceDatapointsAcrossDevices, type MergedDatapoint } from './rawDatapoints/merge';
export { devicesPerRequest, getRawDeviceDatapoints } from './rawDatapoints/request';
export { RawDeviceDatapointsStatus } from './rawDatapoints/types';
export type { DeviceDatapoints, RawDatapointsState, RawDeviceDatapointsAPIResponse } from './rawDatapoints/types';
export * from './selectors';
export { SENSOR_SETTINGS_ACTIONS, sensorSettingsActions } from './sensorSettings/actions';
