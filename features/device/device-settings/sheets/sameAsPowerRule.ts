// Following the power setting drains a battery. Only super admins may choose it anew; others find it where the saved
// profile has it already.
import { getCurrentSensorDataFromProfile, SensorTypes } from '@/core/records/profile';
import { sameAsPower } from '../options/choices';
import type { IntervalSettingKey } from '../options/sheets';
import type { ProfileDownloadState } from '@/features/device/records/public';
import type { ScheduleKey } from '../workingCopy/actions';

/** The logging hours have a sheet of their own kind. */
export const loggingHoursKey = 'accelerometerLoggingTimeBatteryHr';
export type SettingKey = IntervalSettingKey | typeof loggingHoursKey;

const guarded: Partial<Record<SettingKey, readonly [port: string, field: ScheduleKey]>> = {
  accelerometerLoggingTimeBatteryHr: [SensorTypes.ACCELEROMETER, 'logging_interval_bat_fe'],
  accelerometerSamplingIntervalBattery: [SensorTypes.ACCELEROMETER, 'sampling_interval_bat_fe'],
  tempHumidityLoggingTimeBatteryHr: [SensorTypes.SURFACE_TEMPERATURE, 'logging_interval_bat_fe'],
};

export const shouldHideSameAsPowerOptionForSensors = (
  optionValue: string,
  key: SettingKey,
  isSuperAdmin: boolean,
  { profileDownload }: ProfileDownloadState,
): boolean => {
  const [port, field] = guarded[key] ?? [];
  if (optionValue !== sameAsPower.value || isSuperAdmin || !port || !field) return false;
  const saved = getCurrentSensorDataFromProfile(profileDownload, port);
  return saved !== undefined && saved.config.common_properties[field] !== sameAsPower.value;
};
