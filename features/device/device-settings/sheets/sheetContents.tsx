// What each sheet holds: rows to choose from, or content of its own.
import type { ReactElement } from 'react';
import type { IntervalOption } from '../options/choices';
import {
  type IntervalSettingKey,
  SensorSettingsBottomSheetItemKeys as Keys,
  SensorSettingsBottomSheetTypes as Sheets,
  type SheetId,
} from '../options/sheets';
import { CloudUpdateInterval } from '../schedule/CloudUpdateInterval';
import { OperatingHours } from '../schedule/OperatingHours';
import { DeviceSensorTestIDs } from '../testIds';
import { AccSettingsBottomSheetItem } from './AccSettingsBottomSheetItem';
import { MultiselectSensorSettingsBottomSheetItem } from './MultiselectSensorSettingsBottomSheetItem';
import { SensorSettingsBottomSheetJSONItem } from './SensorSettingsBottomSheetJSONItem';
import { StructureborneSettingsBottomSheetItem } from './StructureborneSettingsBottomSheetItem';

/**
 * Draws one option. Its type differs from sheet to sheet, and is that of the options which the sheet's field passes.
 */
type Row = (option: never, odr?: string) => ReactElement;

/**
 * A sheet uses one of the two: the render handler passes a panel on as the custom component and
 * turns a row into list data. With neither, the sheet has no content from here.
 */
interface SheetContent {
  row?: Row;
  panel?: ReactElement;
}

/**
 * Binds the setting key in advance, because the list hands a row only its option and the extra
 * data.
 */
const intervals = (settingKey: IntervalSettingKey): SheetContent => ({
  // An IntervalOption parameter fits Row because Row declares its option as never, which is
  // assignable to any parameter type. The compiler therefore doesn't check that a field opens the
  // sheet with the right kind of options.
  row: (option: IntervalOption) => <SensorSettingsBottomSheetJSONItem settingKey={settingKey} settingItem={option} />,
});

/** Either upload setting may follow the other, so both fields open the same. */
const cloudUpdate: SheetContent = { panel: <CloudUpdateInterval testID={DeviceSensorTestIDs.CLOUD_UPDATE} /> };

/**
 * The full Record makes the compiler demand an entry for each sheet id, so even a sheet without
 * content is listed, with an empty object.
 */
export const sheetContents: Readonly<Record<SheetId, SheetContent>> = {
  [Sheets.N_A]: {},
  // Chosen on a screen of its own.
  [Sheets.ORIENTATION]: {},
  [Sheets.CUIBattery]: cloudUpdate,
  [Sheets.CUIPower]: cloudUpdate,
  [Sheets.OPERATING_HOURS]: { panel: <OperatingHours testID={DeviceSensorTestIDs.OPERATING_HOURS} /> },
  [Sheets.ODR]: {
    // Options are plain numbers; the row itself adds "Hz" for this key.
    row: (option: number) => (
      <StructureborneSettingsBottomSheetItem settingKey="sampling_frequency" settingItem={option} />
    ),
  },
  [Sheets.STRUCTBORNE_SAMPLE_COUNT]: {
    // Shares its key name with the accelerometer's sample count, but the component decides which
    // sensor is read and written, so the two must not be swapped.
    row: (option: number) => <StructureborneSettingsBottomSheetItem settingKey="samples_count" settingItem={option} />,
  },
  [Sheets.G_RANGE]: {
    row: (option: number) => <AccSettingsBottomSheetItem settingKey="acc_g_range" settingItem={option} />,
  },
  [Sheets.SAMPLE_COUNT]: {
    row: (option: number) => <AccSettingsBottomSheetItem settingKey="samples_count" settingItem={option} />,
  },
  [Sheets.ODR_NO_READING]: {
    // The rate arrives as the sheet's extraData. Without it the row could not tell which
    // datapoint's number of readings is meant.
    row: (option: number, odr) => (
      <AccSettingsBottomSheetItem settingKey="no_of_readings" settingItem={option} selectedODR={odr} />
    ),
  },
  [Sheets.ACCELEROMETER_LOGGING_TIME_BATTERY_HR]: {
    // Options are bare hours such as "6" or "Same as power", not label and value pairs, so the
    // interval row can't be used here.
    row: (option: string) => <MultiselectSensorSettingsBottomSheetItem settingItem={option} />,
  },
  [Sheets.ACCELEROMETER_LOGGING_TIME_POWER_MIN]: intervals(Keys.AccelerometerLoggingTimePowerMin),
  [Sheets.ACCELEROMETER_SAMPLING_INTERVAL_BATTERY]: intervals(Keys.AccelerometerSamplingIntervalBattery),
  [Sheets.ACCELEROMETER_SAMPLING_INTERVAL_POWER]: intervals(Keys.AccelerometerSamplingIntervalPower),
  [Sheets.TEMP_HUMIDITY_LOGGING_TIME_BATTERY_HR]: intervals(Keys.TempHumidityLoggingTimeBatteryHr),
  [Sheets.TEMP_HUMIDITY_LOGGING_TIME_POWER_MIN]: intervals(Keys.TempHumidityLoggingTimePowerMin),
  [Sheets.TEMP_HUMIDITY_SAMPLING_INTERVAL_BATTERY]: intervals(Keys.TempHumiditySamplingIntervalBattery),
  [Sheets.TEMP_HUMIDITY_SAMPLING_INTERVAL_POWER]: intervals(Keys.TempHumiditySamplingIntervalPower),
};
