// What other features and the app may use of the sensor settings.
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
export {
  CurrentNewSensorSettingsActions,
  CurrentNewSensorSettingsActionTypes,
  SensorSettingsModules,
} from './workingCopy/actions';
export { selectSensorSettings, selectWorkingCopy } from './workingCopy/selectors';
export { gRangeOptions, hoursFrom, hoursTo, type IntervalOption, sameAsBattery, sameAsPower } from './options/choices';
export { every1Hr, samplingIntervalBatteryAdditionalSettings } from './options/intervals';
