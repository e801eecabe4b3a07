// A sheet stays open while what was chosen in it can't work.
import type { CloudConfiguration, DeviceProfileRecord, OperatingHours } from '@/core/records/profile';
import { sameAsBattery, sameAsPower } from '../options/choices';
import { type SheetId, SensorSettingsBottomSheetTypes as Sheets } from '../options/sheets';
import { lacksLoggingHours } from '../schedule/rules';
import { hourRange } from '../workingCopy/loggingHours';

/**
 * Each side needs a day unless it follows the other, and both must pass: a battery side without
 * days set to "Same as power" is fine, yet a power side without days still fails.
 */
const hasUploadDays = ({
  cloud_update_interval_bat_fe: battery,
  cloud_update_interval_pwr_fe: power,
}: CloudConfiguration) =>
  (battery.days.length > 0 || battery.hour === sameAsPower.value) &&
  (power.days.length > 0 || power.hour_interval === sameAsBattery.value);

/**
 * The start must lie strictly before the end, so 22 to 22 fails, and so does a range past midnight
 * such as 22 to 6.
 */
const isWorkingTime = (hours: OperatingHours) => {
  const [start, end] = hourRange(hours);
  return hours.days.length > 0 && start < end;
};

export const isSheetCloseable = (id: SheetId, profile: DeviceProfileRecord | undefined): boolean => {
  const cloud = profile?.profile_objects.cloud_configuration;
  if (!cloud) return true;
  // Both upload sheets check both sides, since they open the same panel.
  if (id === Sheets.CUIBattery || id === Sheets.CUIPower) return hasUploadDays(cloud);
  if (id === Sheets.OPERATING_HOURS) return isWorkingTime(cloud.operating_hours);
  return id !== Sheets.ACCELEROMETER_LOGGING_TIME_BATTERY_HR || !lacksLoggingHours(profile);
};
