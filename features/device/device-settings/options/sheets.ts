// The cards of a sensor's settings and the sheets that their pages open.

/** The text is also the title of the page that the card opens. */
export const DeviceSensorListItemTypes = {
  SCHEDULE: 'Schedule',
  ACCELEROMETER: 'Accelerometer',
  STRUCTUREBORNE: 'Structureborne Microphone',
  NARROWBAND: 'Narrowband',
  ENVTEMP: 'Environment Temp, Surface Temp, Humidity',
  AIRBORNE: 'Airborne Microphone',
} as const;

export type SensorCard = (typeof DeviceSensorListItemTypes)[keyof typeof DeviceSensorListItemTypes];

export const activeSensorList: readonly SensorCard[] = Object.values(DeviceSensorListItemTypes);

/** Ids of the sheets. Two of them differ by a blank at the end alone. */
export const SensorSettingsBottomSheetTypes = {
  N_A: '',
  ODR: 'ODR',
  STRUCTBORNE_SAMPLE_COUNT: 'Sample Count',
  SAMPLE_COUNT: 'Sample Count ',
  G_RANGE: 'G range',
  ODR_NO_READING: 'No of Readings',
  ORIENTATION: 'Orientation',
  CUIBattery: 'Cloud Update Interval Battery(hr)',
  CUIPower: 'Cloud Update Interval Power(hr)',
  OPERATING_HOURS: 'Operating Hours',
  ACCELEROMETER_LOGGING_TIME_BATTERY_HR: 'Logging Time Battery HR',
  ACCELEROMETER_LOGGING_TIME_POWER_MIN: 'Logging Time Power Min',
  ACCELEROMETER_SAMPLING_INTERVAL_BATTERY: 'Sampling Interval Battery',
  ACCELEROMETER_SAMPLING_INTERVAL_POWER: 'Sampling Interval Power',
  TEMP_HUMIDITY_LOGGING_TIME_BATTERY_HR: 'Logging Time Battery HR TempHumidity',
  TEMP_HUMIDITY_LOGGING_TIME_POWER_MIN: 'Logging Time Power Min TempHumidity',
  TEMP_HUMIDITY_SAMPLING_INTERVAL_BATTERY: 'Sampling Interval Battery TempHumidity',
  TEMP_HUMIDITY_SAMPLING_INTERVAL_POWER: 'Sampling Interval Power TempHumidity',
} as const;

export type SheetId = (typeof SensorSettingsBottomSheetTypes)[keyof typeof SensorSettingsBottomSheetTypes];

export const sheetTitle = (id: SheetId): string => id.replace(' TempHumidity', '');

/** Which setting the rows of an interval sheet write. */
export const SensorSettingsBottomSheetItemKeys = {
  AccelerometerLoggingTimePowerMin: 'accelerometerLoggingTimePowerMin',
  AccelerometerSamplingIntervalBattery: 'accelerometerSamplingIntervalBattery',
  AccelerometerSamplingIntervalPower: 'accelerometerSamplingIntervalPower',
  TempHumidityLoggingTimeBatteryHr: 'tempHumidityLoggingTimeBatteryHr',
  TempHumidityLoggingTimePowerMin: 'tempHumidityLoggingTimePowerMin',
  TempHumiditySamplingIntervalBattery: 'tempHumiditySamplingIntervalBattery',
  TempHumiditySamplingIntervalPower: 'tempHumiditySamplingIntervalPower',
} as const;

export type IntervalSettingKey =
  (typeof SensorSettingsBottomSheetItemKeys)[keyof typeof SensorSettingsBottomSheetItemKeys];
