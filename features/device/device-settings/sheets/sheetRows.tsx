// Which rows a sheet's options are drawn as.
import type { ReactElement } from 'react';
import type { IntervalOption } from '../options/choices';
import {
  type IntervalSettingKey,
  SensorSettingsBottomSheetItemKeys as Keys,
  SensorSettingsBottomSheetTypes as Sheets,
  type SheetId,
} from '../options/sheets';
import { AccSettingsBottomSheetItem } from './AccSettingsBottomSheetItem';
import { MultiselectSensorSettingsBottomSheetItem } from './MultiselectSensorSettingsBottomSheetItem';
import { SensorSettingsBottomSheetJSONItem } from './SensorSettingsBottomSheetJSONItem';
import { StructureborneSettingsBottomSheetItem } from './StructureborneSettingsBottomSheetItem';

/**
 * Draws one option. Its type differs from sheet to sheet, and is that of the options which the sheet's field passes.
 */
type Row = (option: never, odr?: string) => ReactElement;

/**
 * Takes the key first and returns the row, so one component serves all interval sheets while each
 * entry still reads and writes its own field.
 */
const intervals =
  (settingKey: IntervalSettingKey): Row =>
  (option: IntervalOption) => <SensorSettingsBottomSheetJSONItem settingKey={settingKey} settingItem={option} />;

/**
 * Partial, because sheets for uploads, operating hours and orientation have no rows here. A lookup
 * may give undefined, and a caller has to allow for that; a new list sheet left out of this table
 * is not reported by the compiler.
 */
export const sheetRows: Partial<Record<SheetId, Row>> = {
  // The key settles more than the field: sampling_frequency also makes the row show its number in
  // Hz.
  [Sheets.ODR]: (option: number) => (
    <StructureborneSettingsBottomSheetItem settingKey="sampling_frequency" settingItem={option} />
  ),
  // Same component as above, but the number is shown bare.
  [Sheets.STRUCTBORNE_SAMPLE_COUNT]: (option: number) => (
    <StructureborneSettingsBottomSheetItem settingKey="samples_count" settingItem={option} />
  ),
  // Kept as a common property of the accelerometer, so no rate is passed.
  [Sheets.G_RANGE]: (option: number) => <AccSettingsBottomSheetItem settingKey="acc_g_range" settingItem={option} />,
  // The accelerometer's own samples_count; the microphone's field of that name is handled by the
  // other component.
  [Sheets.SAMPLE_COUNT]: (option: number) => (
    <AccSettingsBottomSheetItem settingKey="samples_count" settingItem={option} />
  ),
  // The one row that uses its second argument: readings are stored per rate, so odr selects the
  // datapoint to compare with and to change.
  [Sheets.ODR_NO_READING]: (option: number, odr) => (
    <AccSettingsBottomSheetItem settingKey="no_of_readings" settingItem={option} selectedODR={odr} />
  ),
  // Several of these rows may be ticked at once, up to four hours, whereas the other sheets in
  // this table have radio rows.
  [Sheets.ACCELEROMETER_LOGGING_TIME_BATTERY_HR]: (option: string) => (
    <MultiselectSensorSettingsBottomSheetItem settingItem={option} />
  ),
  [Sheets.ACCELEROMETER_LOGGING_TIME_POWER_MIN]: intervals(Keys.AccelerometerLoggingTimePowerMin),
  [Sheets.ACCELEROMETER_SAMPLING_INTERVAL_BATTERY]: intervals(Keys.AccelerometerSamplingIntervalBattery),
  [Sheets.ACCELEROMETER_SAMPLING_INTERVAL_POWER]: intervals(Keys.AccelerometerSamplingIntervalPower),
  [Sheets.TEMP_HUMIDITY_LOGGING_TIME_BATTERY_HR]: intervals(Keys.TempHumidityLoggingTimeBatteryHr),
  [Sheets.TEMP_HUMIDITY_LOGGING_TIME_POWER_MIN]: intervals(Keys.TempHumidityLoggingTimePowerMin),
  [Sheets.TEMP_HUMIDITY_SAMPLING_INTERVAL_BATTERY]: intervals(Keys.TempHumiditySamplingIntervalBattery),
  [Sheets.TEMP_HUMIDITY_SAMPLING_INTERVAL_POWER]: intervals(Keys.TempHumiditySamplingIntervalPower),
};
