// The schedule page's fields, from the top down: what each shows and what its sheet offers.
import type { CloudConfiguration, DeviceProfileRecord, SensorCommonProperties } from '@/core/records/profile';
import { type IntervalOption, sameAsPower } from '../options/choices';
import * as intervals from '../options/intervals';
import { type SheetId, SensorSettingsBottomSheetTypes as Sheets } from '../options/sheets';
import type { SensorSettingsBottomSheetData } from '../sheets/control';
import { DeviceSensorTestIDs as Ids } from '../testIds';
import type { ScheduleKey } from '../workingCopy/actions';
import { loggingHourOptions, loggingHoursText, shownEnvironmentProperties, vibrationProperties } from './rules';
import { batteryUpdateText, operatingHoursText, powerUpdateText } from './texts';

/**
 * Undefined stands for a working copy that isn't there yet. The rows have to cope with it, and
 * their texts are then empty.
 */
type Profile = DeviceProfileRecord | undefined;

/**
 * A row holds functions of the profile instead of finished values. That lets the tables below be
 * constants, while the page applies them to the working copy of the moment.
 */
export interface ScheduleRow {
  label: string;
  /**
   * Runs inside a store selector, so it should stay cheap and free of side effects.
   */
  textOf: (profile: Profile) => string;
  sheet: SheetId;
  /**
   * Called when the field is pressed, not while drawing; it may therefore build a new list each
   * time.
   */
  optionsOf: (profile: Profile) => SensorSettingsBottomSheetData['data'];
  /**
   * Also the key of the row within its list, so no two rows of one list may share it.
   */
  testID: string;
}

/**
 * For sheets that get no list of choices from their row.
 */
const noOptions = () => [];
/**
 * Wraps a writer that needs a cloud configuration, so that the writers in texts.ts never meet a
 * missing profile.
 */
const cloudText = (write: (cloud: CloudConfiguration) => string) => (profile: Profile) =>
  profile ? write(profile.profile_objects.cloud_configuration) : '';

/**
 * The order here is the order on the page, and the tests pick rows by position.
 */
export const cloudRows: readonly ScheduleRow[] = [
  {
    label: 'Cloud Update Interval: Battery (hr)',
    textOf: cloudText(batteryUpdateText),
    sheet: Sheets.CUIBattery,
    optionsOf: noOptions,
    testID: `${Ids.CLOUD_UPDATE}/BATTERY`,
  },
  {
    label: 'Cloud Update Interval: Power (hr)',
    textOf: cloudText(powerUpdateText),
    sheet: Sheets.CUIPower,
    optionsOf: noOptions,
    testID: `${Ids.CLOUD_UPDATE}/POWER`,
  },
  {
    label: 'Operating Hours',
    textOf: cloudText(operatingHoursText),
    sheet: Sheets.OPERATING_HOURS,
    optionsOf: noOptions,
    testID: Ids.OPERATING_HOURS,
  },
];

/**
 * Values are compared strictly. One that isn't among the known options gives an empty text instead
 * of the raw value: 'Every 1 hr' is shown as 'Every 1 hrs' for the accelerometer's logging on
 * power, while an unlisted 'Every 7 min' shows nothing.
 */
const labelOf = (value: unknown, known: readonly IntervalOption[]) =>
  known.find(option => option.value === value)?.label ?? '';

const vibrationText = (field: ScheduleKey, known: readonly IntervalOption[]) => (profile: Profile) =>
  labelOf(vibrationProperties(profile)?.[field], known);

/**
 * Unlike vibrationText, this looks at the first profile entry that is for environment temperature
 * or the airborne microphone. An entry for surface temperature is passed over, even if it comes
 * first.
 */
const environmentText = (field: ScheduleKey, known: readonly IntervalOption[]) => (profile: Profile) => {
  const value: SensorCommonProperties[ScheduleKey] = shownEnvironmentProperties(profile)?.[field];
  // The value itself is shown here, not the label. The two differ in case: a slow sensor reads
  // 'Same as power', whereas the accelerometer's sampling interval, which goes through labelOf,
  // reads 'Same as Power'.
  return value === sameAsPower.value ? value : labelOf(value, known);
};

/**
 * Shared by the accelerometer and the slow sensors, so a change to this list reaches rows of both
 * groups.
 */
const onBattery = intervals.accelerometerTempHumiditySamplingIntervalBattery;
const onPower = intervals.accelerometerTempHumiditySamplingIntervalPowerOptions;

export const vibrationRows: readonly ScheduleRow[] = [
  {
    label: 'Logging Time: Battery (hr)',
    // Logging on battery is kept as a list of hours, not as one interval, so it can't be looked up
    // by label. ['18:00', '06:00'] is shown as '06:00, 18:00'.
    textOf: profile => loggingHoursText(vibrationProperties(profile)?.logging_interval_bat_fe),
    sheet: Sheets.ACCELEROMETER_LOGGING_TIME_BATTERY_HR,
    optionsOf: loggingHourOptions,
    testID: `${Ids.ACCELEROMETER_STRUCTURE_MIC}/LOGGING_TIME/BATTERY`,
  },
  {
    label: 'Logging Time: Power (min)',
    textOf: vibrationText('logging_interval_pwr_fe', intervals.accelerometerLoggingTimePowerMin),
    sheet: Sheets.ACCELEROMETER_LOGGING_TIME_POWER_MIN,
    // The profile is ignored: these intervals are the same for every device, unlike the logging
    // hours above, which are cut to the operating hours.
    optionsOf: () => intervals.accelerometerLoggingTimePowerMin,
    // The blank is part of the id.
    testID: `${Ids.ACCELEROMETER_STRUCTURE_MIC} /LOGGING_TIME/POWER`,
  },
  {
    label: 'Sampling Interval: Battery',
    textOf: vibrationText('sampling_interval_bat_fe', onBattery),
    sheet: Sheets.ACCELEROMETER_SAMPLING_INTERVAL_BATTERY,
    optionsOf: () => onBattery,
    testID: `${Ids.ACCELEROMETER_STRUCTURE_MIC}/SAMPLING_INTERVAL/BATTERY`,
  },
  {
    label: 'Sampling Interval: Power',
    textOf: vibrationText('sampling_interval_pwr_fe', onPower),
    sheet: Sheets.ACCELEROMETER_SAMPLING_INTERVAL_POWER,
    optionsOf: () => onPower,
    testID: `${Ids.ACCELEROMETER_STRUCTURE_MIC}/SAMPLING_INTERVAL/POWER`,
  },
];

export const environmentRows: readonly ScheduleRow[] = [
  {
    label: 'Logging Time: Battery (hr)',
    textOf: environmentText('logging_interval_bat_fe', onBattery),
    sheet: Sheets.TEMP_HUMIDITY_LOGGING_TIME_BATTERY_HR,
    optionsOf: () => intervals.tempHumidityLoggingTimePowerMin,
    testID: `${Ids.TEMPERATURE_HUMIDITY_MIC}/LOGGING_TIME/BATTERY`,
  },
  {
    label: 'Logging Time: Power (min)',
    textOf: environmentText('logging_interval_pwr_fe', onPower),
    sheet: Sheets.TEMP_HUMIDITY_LOGGING_TIME_POWER_MIN,
    optionsOf: () => intervals.tempHumidityLoggingTimePowerMinOptions,
    testID: `${Ids.TEMPERATURE_HUMIDITY_MIC}/LOGGING_TIME/POWER`,
  },
  {
    label: 'Sampling Interval: Battery',
    textOf: environmentText('sampling_interval_bat_fe', onBattery),
    sheet: Sheets.TEMP_HUMIDITY_SAMPLING_INTERVAL_BATTERY,
    optionsOf: () => onBattery,
    testID: `${Ids.TEMPERATURE_HUMIDITY_MIC}/SAMPLING_INTERVAL/BATTERY`,
  },
  {
    label: 'Sampling Interval: Power',
    textOf: environmentText('sampling_interval_pwr_fe', onPower),
    sheet: Sheets.TEMP_HUMIDITY_SAMPLING_INTERVAL_POWER,
    optionsOf: () => onPower,
    testID: `${Ids.TEMPERATURE_HUMIDITY_MIC}/SAMPLING_INTERVAL/POWER`,
  },
];
