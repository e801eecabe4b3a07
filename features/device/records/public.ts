// What is kept of a sensor: its record, its profile, its datapoints, and how the cloud is asked for them.
export { DeleteDeviceActions, DeleteDeviceActionTypes } from './deletion/actions';
export { DEVICE_DETAILS_ACTIONS, deviceDetailsActions } from './details/details';
export { getDeviceDetails } from './details/details';
export { selectDeviceDetails } from './details/selectors';
export { type DeviceTypeRecord, GetDeviceTypeActions, GetDeviceTypeActionTypes } from './deviceTypes/actions';
export {
  ATTACH_FIRMWARE_ACTION_TYPES,
  attachFirmwareActions,
  type FirmwareRecord,
  GetFirmwareListActions,
  GetFirmwareListActionTypes,
} from './firmware/actions';
export { REBOOT_DEVICE_ACTION_TYPES, rebootDeviceActions } from './reboot/actions';
export {
  DeviceSettingsAction,
  type DeviceSettingsUpdateRequest,
  UpdateDeviceSettingsActionTypes,
} from './update/actions';
export { changeDeviceSettings, DeviceSettingsUpdateStatus } from './update/update';
export { ResetDatapointActions, ResetDatapointActionTypes } from './datapointReset/actions';
export { callResetDatapointAPI } from './datapointReset/saga';
export { selectResetDatapoint } from './datapointReset/selectors';
export { allODREnabledProfileDetailsActions } from './defaultProfile/actions';
export { AllODREnabledProfileStatus } from './defaultProfile/reducer';
export { GetDeviceNarrowbandActions, GetDeviceNarrowbandActionTypes, NBAlertLevelType } from './narrowbands/actions';
export { PROFILE_DETAILS_ACTION_TYPES, ProfileDetailsActions } from './profileDetails/actions';
export {
  DeviceProfileDownloadActions,
  DeviceProfileDownloadActionTypes,
  GetDeviceProfilesActions,
  GetDeviceProfilesActionTypes,
} from './profiles/actions';
export { getDeviceProfileByProfileUUID } from './profiles/saga';
export { selectProfileDownload } from './profiles/selectors';
export { ProfileUpdateActions, ProfileUpdateActionTypes } from './profileUpdate/actions';
export { updateProfile } from './profileUpdate/saga';
export {
  GetDeviceSensorTemplateActions,
  GetDeviceSensorTemplateActionTypes,
  SensorTemplateIdTypes,
  SensorTemplateNameTypes,
} from './sensorTemplates/actions';
export { getSensorTemplate } from './sensorTemplates/saga';
export { DATAPOINT_ACTIONS, datapointActions } from './datapoints/actions';
export { datapointsMap, datapointsMapGasSensor, orderDatapoints, orderGasSensorDatapoints } from './datapoints/order';
export { LIVE_DATA_CONFIG_STATUS, VIEW_CONFIG_STATUS } from './datapoints/types';
export type { DatapointsRequest, DatapointsState, DatapointTopics } from './datapoints/types';
export { hideSensor, VIEW_TYPE } from './datapoints/widgets';
export { getScaledValue } from './getScaledValue';
export { DeviceHistoricalDataFetchActions, DeviceHistoricalDataFetchActionTypes } from './historicalData/actions';
export { getHistoricalDataWithoutSampling, getHistoricalDataWithSampling } from './historicalData/requests';
export type { NewestReadings, SampledReadings } from './historicalData/requests';
export { RawDatapointsActions, RawDatapointsActionTypes } from './rawDatapoints/actions';
export { mergeDeviceDatapointsAcrossDevices, type MergedDatapoint } from './rawDatapoints/merge';
export { devicesPerRequest, getRawDeviceDatapoints } from './rawDatapoints/request';
export { RawDeviceDatapointsStatus } from './rawDatapoints/types';
export type { DeviceDatapoints, RawDatapointsState, RawDeviceDatapointsAPIResponse } from './rawDatapoints/types';
export * from './selectors';
export { lastReadingOnly, latestStatusOf } from './historicalData/latestReadings';
export { type LiveDataConfig } from './datapoints/types';
export { type NarrowbandConfig, type NarrowbandAlerts } from './narrowbands/actions';
export { type ProfileDownloadState } from './profiles/reducers';
export { type SensorTemplate } from './sensorTemplates/actions';
