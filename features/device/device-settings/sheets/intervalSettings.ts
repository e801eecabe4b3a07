// Which field of a profile each interval sheet shows and writes.
import type { DeviceProfileRecord, SensorCommonProperties } from '@/core/records/profile';
import type { IntervalSettingKey } from '../options/sheets';
import { environmentProperties, vibrationProperties } from '../schedule/rules';
import {
  CurrentNewSensorSettingsActions as Actions,
  type ScheduleKey,
  SensorSettingsModules,
} from '../workingCopy/actions';

/**
 * The group picks the sensor properties to read and the action to write with; the field is the
 * same for both.
 */
interface IntervalSetting {
  group: 'vibration' | 'environment';
  field: ScheduleKey;
}

/**
 * Being a full Record, this table must gain an entry for each new interval key or it won't
 * compile. The accelerometer's battery logging hours are absent because they are a multiple choice
 * with a row component of their own.
 */
const intervalSettings: Record<IntervalSettingKey, IntervalSetting> = {
  accelerometerLoggingTimePowerMin: { group: 'vibration', field: 'logging_interval_pwr_fe' },
  accelerometerSamplingIntervalBattery: { group: 'vibration', field: 'sampling_interval_bat_fe' },
  accelerometerSamplingIntervalPower: { group: 'vibration', field: 'sampling_interval_pwr_fe' },
  tempHumidityLoggingTimeBatteryHr: { group: 'environment', field: 'logging_interval_bat_fe' },
  tempHumidityLoggingTimePowerMin: { group: 'environment', field: 'logging_interval_pwr_fe' },
  tempHumiditySamplingIntervalBattery: { group: 'environment', field: 'sampling_interval_bat_fe' },
  tempHumiditySamplingIntervalPower: { group: 'environment', field: 'sampling_interval_pwr_fe' },
};

export const currentInterval = (
  profile: DeviceProfileRecord | undefined,
  key: IntervalSettingKey,
): SensorCommonProperties[ScheduleKey] => {
  const { group, field } = intervalSettings[key];
  // Undefined without a profile or a fitting sensor, so no row is ticked.
  return (group === 'vibration' ? vibrationProperties(profile) : environmentProperties(profile))?.[field];
};

/**
 * Has to write the field that currentInterval reads for the same key, or a press would not move
 * the tick. For example, tempHumidityLoggingTimePowerMin writes logging_interval_pwr_fe of the
 * environment group.
 */
export const chooseInterval = (key: IntervalSettingKey, value: string) => {
  const { group, field } = intervalSettings[key];
  // The vibration action takes just field and value, while the other one also has to be told its
  // module.
  return group === 'vibration'
    ? Actions.modifyAccelerometerOtherThanDataPoints(field, value)
    : Actions.modifyTemperatureHumidityAirborneSettings(SensorSettingsModules.TemperatureHumidity, field, value);
};
