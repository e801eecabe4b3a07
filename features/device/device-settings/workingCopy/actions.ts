// Every change that the settings pages make to the working copy of a sensor's profile.
import type { DeviceProfileRecord, SensorCommonProperties, SensorConfigurationEntry } from '@/core/records/profile';
import { action } from '@/core/sagas/operation';
import type { ProfileDownloadState } from '@/features/device/records/public';

/** The part of a profile that a change is about. */
export const SensorSettingsModules = {
  CUIBattery: 'cloud_update_interval_bat_fe',
  CUIPower: 'cloud_update_interval_pwr_fe',
  OperatingHours: 'operating_hours',
  Accelerometer: 'SNS_ACCELEROMETER',
  TemperatureHumidity: 'SNS_TEMP_SURFACE',
} as const;

/**
 * Indexed by key, this gives the literal string: `Modules['OperatingHours']` is 'operating_hours',
 * which is also the field's name in the cloud configuration.
 */
type Modules = typeof SensorSettingsModules;
/**
 * The modules that hold a `days` list. `setDays` indexes the cloud configuration with these very
 * strings.
 */
export type DaysModule = Modules['CUIBattery' | 'CUIPower' | 'OperatingHours'];
/**
 * Picks the schedule fields by the pattern of their names, such as 'logging_interval_bat_fe'.
 * `otherSide` and `ownTimes` are records over this type, so a new field of that pattern won't
 * compile until both have an entry for it.
 */
export type ScheduleKey = Extract<keyof SensorCommonProperties, `${string}_interval_${string}`>;
/**
 * A schedule key is written to both vibration sensors, the two literal keys to the accelerometer
 * alone.
 */
type VibrationKey = ScheduleKey | 'acc_g_range' | 'samples_count';
/**
 * Written to the structure-borne microphone alone.
 */
export type MicrophoneKey = 'samples_count' | 'sampling_frequency';

/**
 * Part of every type string below, so what follows it has to differ from action to action.
 */
const area = 'FEATURES/DEVICE_SETTINGS/SENSORS_SETTINGS';

/**
 * The fields of an action lie flat on it, except in the last two, which wrap theirs in `payload`;
 * the rules destructure them by these names. Only the days actions need `module` to find their
 * target: the rules for operating hours, battery and power each write to one fixed part, and the
 * temperature creator drops the argument. Inputs may hand over texts: an hour of '9' is stored by
 * `updateOperatingHours` as the number 9.
 */
export const CurrentNewSensorSettingsActions = {
  copySensorSettings: action(`${area}/COPY_PROFILE`, (profile: DeviceProfileRecord) => ({ profile })),
  resetDaysSettings: action(
    `${area}/RESET_PROFILE_DAYS_SETTINGS`,
    (module: DaysModule, settingValue: readonly string[]) => ({ module, settingValue }),
  ),
  /** Without an extra action the day is added or taken away. */
  modifyDaysSettings: action(
    `${area}/MODIFY_PROFILE_DAYS_SETTINGS`,
    (module: DaysModule, settingValue: string, extraAction?: 'add_all' | 'remove_all') => ({
      module,
      settingValue,
      extraAction,
    }),
  ),
  modifyOperatingHoursSettings: action(
    `${area}/MODIFY_PROFILE_OPERATING_HOURS`,
    (module: Modules['OperatingHours'], settingKey: 'start' | 'end', settingValue: number | string) => ({
      module,
      settingKey,
      settingValue,
    }),
  ),
  modifyCUIBatterySettings: action(
    `${area}/MODIFY_CUI_BATTERY`,
    (module: Modules['CUIBattery'], settingKey: 'hour' | 'minute', settingValue: number | string) => ({
      module,
      settingKey,
      settingValue,
    }),
  ),
  modifyCUIPowerSettings: action(
    `${area}/MODIFY_CUI_POWER`,
    (module: Modules['CUIPower'], settingKey: 'hour_interval', settingValue: number | string) => ({
      module,
      settingKey,
      settingValue,
    }),
  ),
  /** Temperatures, humidity and the airborne microphone keep one schedule. */
  modifyTemperatureHumidityAirborneSettings: action(
    `${area}/MODIFY_TEMPERATURE_HUMIDITY`,
    (_module: Modules['TemperatureHumidity'], settingKey: ScheduleKey, settingValue: string) => ({
      settingKey,
      settingValue,
    }),
  ),
  modifyAccelerometerEnableNoOfReadings: action(
    `${area}/MODIFY_ACCELEROMETER_ENABLE_NO_OF_READINGS`,
    (settingKey: 'enable' | 'no_of_readings', settingValue: boolean | number | string, odr: number | string) => ({
      settingKey,
      settingValue,
      odr,
    }),
  ),
  /** The accelerometer and the structure-borne microphone keep one schedule. */
  modifyAccelerometerOtherThanDataPoints: action(
    `${area}/MODIFY_ACCELEROMETER_OTHER_THAN_DATAPOINTS`,
    (settingKey: VibrationKey, settingValue: number | string) => ({ settingKey, settingValue }),
  ),
  modifyStructureBorneODRSamplingCount: action(
    `${area}/MODIFY_STRUCTURE_BORNE_ODR_SAMPLING_COUNT`,
    (settingKey: MicrophoneKey, settingValue: number) => ({ settingKey, settingValue }),
  ),
  /** Switches one sensor on or off. The quotation mark belongs to the type: notes and issues write it so, too. */
  addDeviceSensorInProfile: action(
    `"${area}/TOGGLE_DEVICE_SENSOR`,
    (payload: { sensorType: string; oldProfile: ProfileDownloadState }) => ({ payload }),
  ),
  updateDeviceOrientationInProfile: action(
    `${area}/MODIFY_ACCELEROMETER_ORIENTATION`,
    (payload: SensorConfigurationEntry) => ({ payload }),
  ),
};

/**
 * A short name for the table below.
 */
const Actions = CurrentNewSensorSettingsActions;

/**
 * The type strings by name. Each is read from its creator, so the two can't drift apart, and
 * TOGGLE_DEVICE_SENSOR carries the leading quotation mark as well.
 */
export const CurrentNewSensorSettingsActionTypes = {
  COPY_PROFILE: Actions.copySensorSettings.type,
  RESET_PROFILE_DAYS_SETTINGS: Actions.resetDaysSettings.type,
  MODIFY_PROFILE_DAYS_SETTINGS: Actions.modifyDaysSettings.type,
  MODIFY_PROFILE_OPERATING_HOURS: Actions.modifyOperatingHoursSettings.type,
  MODIFY_CUI_BATTERY: Actions.modifyCUIBatterySettings.type,
  MODIFY_CUI_POWER: Actions.modifyCUIPowerSettings.type,
  MODIFY_TEMPERATURE_HUMIDITY: Actions.modifyTemperatureHumidityAirborneSettings.type,
  MODIFY_ACCELEROMETER_ENABLE_NO_OF_READINGS: Actions.modifyAccelerometerEnableNoOfReadings.type,
  MODIFY_ACCELEROMETER_OTHER_THAN_DATAPOINTS: Actions.modifyAccelerometerOtherThanDataPoints.type,
  MODIFY_STRUCTURE_BORNE_ODR_SAMPLING_COUNT: Actions.modifyStructureBorneODRSamplingCount.type,
  TOGGLE_DEVICE_SENSOR: Actions.addDeviceSensorInProfile.type,
  MODIFY_ACCELEROMETER_ORIENTATION: Actions.updateDeviceOrientationInProfile.type,
} as const;
