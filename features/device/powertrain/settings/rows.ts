// The fields of the battery settings, from the top down: what each shows and what its sheet offers.
import {
  gRangeOptions,
  sameAsPower,
  samplingIntervalBatteryAdditionalSettings,
} from '@/features/device/device-settings/public';
import type { FirmwareRecord } from '@/features/device/records/public';
import type { PowertrainAdditionalSettings } from '../form/state';
import { hoursWithin } from '../form/settings';
import { PowertrainBottomSheetTypes as Sheets, type SheetOption } from '../sheet/control';
import { cloudUpdateText, loggingText, operatingHoursText } from './texts';

type Settings = PowertrainAdditionalSettings;

/**
 * Both functions take the settings as an argument and hold no state, so the screen can call textOf
 * in a selector and optionsOf at a press.
 */
export interface SettingRow {
  label: string;
  textOf: (settings: Settings) => string;
  sheet: Sheets;
  /**
   * The firmware list is passed to each row, though only the firmware row uses it.
   */
  optionsOf: (settings: Settings, firmwares: readonly FirmwareRecord[]) => readonly SheetOption[];
  /**
   * Serves as the React key and as the end of the field's test ID, so it must be unique among the
   * rows.
   */
  id: string;
}

/**
 * For options whose stored value is the text itself.
 */
const named = (text: string): SheetOption => ({ label: text, value: text });
/**
 * The choice to follow the power setting isn't offered here. It is filtered by value, so a changed
 * label doesn't bring it back.
 */
const samplingOptions = samplingIntervalBatteryAdditionalSettings.filter(({ value }) => value !== sameAsPower.value);
/**
 * For sheets that draw their own pickers instead of a list of options.
 */
const noOptions = () => [];

export const settingRows: readonly SettingRow[] = [
  {
    label: 'Logging Time: Battery (hr)',
    textOf: loggingText,
    sheet: Sheets.LOGGING_TIME_BATTERY_HR,
    // Only hours within the operating hours can be picked, so a change of those changes this list
    // at the next opening.
    optionsOf: ({ operatingHours: { start, end } }) => hoursWithin(start, end).map(named),
    id: 'LOGGING_TIME',
  },
  {
    label: 'Sampling Interval: Battery',
    textOf: ({ samplingIntervalBattery }) => samplingIntervalBattery.name,
    sheet: Sheets.SAMPLING_INTERVAL_BATTERY,
    optionsOf: () => samplingOptions,
    id: 'SAMPLING_INTERVAL',
  },
  {
    label: 'G Range',
    textOf: ({ gRange }) => gRange.name,
    sheet: Sheets.G_RANGE,
    // The ranges are turned into text because an option made by named has the same string as label
    // and value.
    optionsOf: () => gRangeOptions.map(range => named(String(range))),
    id: 'G_RANGE',
  },
  {
    label: 'Firmware',
    textOf: ({ firmware }) => firmware.name,
    sheet: Sheets.FIRMWARE,
    // The user sees the version while the uuid is what gets chosen, the same pair that useFirmware
    // puts into the form.
    optionsOf: (_, firmwares) =>
      firmwares.map(({ uuid, versions }) => ({ label: versions.manifest_version, value: uuid })),
    id: 'FIRMWARE',
  },
  {
    label: 'Cloud Update Interval: Battery (hr)',
    textOf: cloudUpdateText,
    sheet: Sheets.CLOUD_UPDATE_INTERVAL,
    optionsOf: noOptions,
    id: 'CLOUD_UPDATE_INTERVAL',
  },
  {
    label: 'Operating Hours',
    textOf: operatingHoursText,
    sheet: Sheets.OPERATING_HOURS,
    optionsOf: noOptions,
    id: 'OPERATING_HOURS',
  },
];
