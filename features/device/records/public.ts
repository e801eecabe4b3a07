// What is kept of a sensor: its record, its profile, its datapoints, and how the cloud is asked for them.
export { DeleteDeviceActions, DeleteDeviceActionTypes } from './deletion/deletion';
export { DEVICE_DETAILS_ACTIONS, deviceDetailsActions, getDeviceDetails } from './details/details';
export { selectDeviceDetails } from './details/selectors';
export { type DeviceTypeRecord, GetDeviceTypeActions, GetDeviceTypeActionTypes } from './deviceTypes/deviceTypes';
export {
  ATTACH_FIRMWARE_ACTION_TYPES,
  attachFirmwareActions,
  type FirmwareRecord,
  GetFirmwareListActions,
  GetFirmwareListActionTypes,
} from './firmware/firmware';
export { REBOOT_DEVICE_ACTION_TYPES, rebootDeviceActions } from './reboot/reboot';
export {
  DeviceSettingsAction,
  type DeviceSettingsUpdateRequest,
  UpdateDeviceSettingsActionTypes,
} from './update/actions';
export { changeDeviceSettings, DeviceSettingsUpdateStatus } from './update/update';
export {
  callResetDatapointAPI,
  ResetDatapointActions,
  ResetDatapointActionTypes,
  selectResetDatapoint,
} from './datapointReset/datapointReset';
export { allODREnabledProfileDetailsActions, AllODREnabledProfileStatus } from './defaultProfile/defaultProfile';
export {
  GetDeviceNarrowbandActions,
  GetDeviceNarrowbandActionTypes,
  type NarrowbandAlerts,
  type NarrowbandConfig,
  NBAlertLevelType,
} from './narrowbands/narrowbands';
export { PROFILE_DETAILS_ACTION_TYPES, ProfileDetailsActions } from './profileDetails/profileDetails';
export {
  DeviceProfileDownloadActions,
  DeviceProfileDownloadActionTypes,
  getDeviceProfileByProfileUUID,
  GetDeviceProfilesActions,
  GetDeviceProfilesActionTypes,
  type ProfileDownloadState,
  selectProfileDownload,
} from './profiles/profiles';
export { withOwnSettings } from './profileUpdate/ownSettings';
export { ProfileUpdateActions, ProfileUpdateActionTypes, changeProfile } from './profileUpdate/profileUpdate';
export {
  GetDeviceSensorTemplateActions,
  GetDeviceSensorTemplateActionTypes,
  getSensorTemplate,
  type SensorTemplate,
  SensorTemplateIdTypes,
  SensorTemplateNameTypes,
} from './sensorTemplates/sensorTemplates';
export { DATAPOINT_ACTIONS, datapointActions } from './datapoints/actions';
export { datapointsMap, datapointsMapGasSensor, orderDatapoints, orderGasSensorDatapoints } from './datapoints/order';
export { LIVE_DATA_CONFIG_STATUS, VIEW_CONFIG_STATUS } from './datapoints/types';
export type { DatapointsRequest, DatapointsState, DatapointTopics, LiveDataConfig } from './datapoints/types';
export { hideSensor, VIEW_TYPE } from './datapoints/widgets';
export { getScaledValue } from './getScaledValue';
export {
  DeviceHistoricalDataFetchActions,
  DeviceHistoricalDataFetchActionTypes,
  getHistoricalDataWithoutSampling,
  getHistoricalDataWithSampling,
  lastReadingOnly,
  latestStatusOf,
  type NewestReadings,
  type SampledReadings,
} from './historicalData/historicalData';
export {
  RawDatapointsActions,
  RawDatapointsActionTypes,
  type RawDatapointsState,
  RawDeviceDatapointsStatus,
} from './rawDatapoints/rawDatapoints';
export { mergeDeviceDatapointsAcrossDevices, type MergedDatapoint } from './rawDatapoints/merge';
export { devicesPerRequest, getRawDeviceDatapoints } from './rawDatapoints/request';
export { savedWords } from './theirChanges';
export type { DeviceDatapoints, RawDeviceDatapointsAPIResponse } from './rawDatapoints/types';
export * from './selectors';
