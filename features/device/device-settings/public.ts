// What other features and the app may use of the sensor settings.
export {
  CurrentNewSensorSettingsActions,
  CurrentNewSensorSettingsActionTypes,
  SensorSettingsModules,
} from './workingCopy/actions';
export { selectSensorSettings, selectWorkingCopy } from './workingCopy/selectors';
export { gRangeOptions, hoursFrom, hoursTo, type IntervalOption, sameAsBattery, sameAsPower } from './options/choices';
export { every1Hr, samplingIntervalBatteryAdditionalSettings } from './options/intervals';
