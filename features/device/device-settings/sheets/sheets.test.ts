/*
 * Checks the rules behind the sheets as plain functions, without drawing anything: when a sheet
 * may close, which logging hours are ticked or refused, when "Same as power" is hidden, and which
 * field an interval comes from. The cases build on a sample profile and override only the parts
 * they are about, so its defaults matter to the results.
 */
import { SensorSettingsBottomSheetTypes as Sheets } from '../options/sheets';
import { sampleEntry, sampleProfile } from '@/test/sampleProfile';
import { isSheetCloseable } from './closing';
import { currentInterval } from './intervalSettings';
import { chosenLoggingOptions, isLoggingOptionRefused } from './loggingHourChoice';
import { loggingHoursKey, type SettingKey, shouldHideSameAsPowerOptionForSensors } from './sameAsPowerRule';

/**
 * Has to equal the value of sameAsPower, since the rules compare the text exactly.
 */
const power = 'Same as power';

// Each case changes only what it names. For the empty range only the start is given, so the
// sample's own end must not be later than 22.
it.each([
  ['uploads without days', Sheets.CUIPower, { battery: { days: [] } }, false],
  ['uploads that follow the other side', Sheets.CUIBattery, { battery: { hour: power, days: [] } }, true],
  ['days only on battery', Sheets.CUIBattery, { power: { days: [] } }, false],
  ['power follows battery', Sheets.CUIBattery, { power: { hour_interval: 'Same as battery', days: [] } }, true],
  ['hours without days', Sheets.OPERATING_HOURS, { hours: { days: [] } }, false],
  ['an empty range of hours', Sheets.OPERATING_HOURS, { hours: { start: '22' } }, false],
  ['a sheet that asks for something else', Sheets.G_RANGE, { hours: { days: [] } }, true],
  ['logging hours of no accelerometer', Sheets.ACCELEROMETER_LOGGING_TIME_BATTERY_HR, {}, true],
])('%s: %#', (_name, id, parts, isCloseable) => {
  expect(isSheetCloseable(id, sampleProfile(parts))).toBe(isCloseable);
});

// The last list tells whether '6', '7' and "Same as power" are refused. With four hours chosen, 7
// is refused but 6 is not, as it must remain possible to untick it; with three, nothing is
// refused. Following power refuses both hours but not itself, and an empty text counts as no
// choice.
it.each([
  [
    ['06:00', '08:00', '12:00', '18:00'],
    ['6', '8', '12', '18'],
    [false, true, false],
  ],
  [
    ['06:00', '08:00', '12:00'],
    ['6', '8', '12'],
    [false, false, false],
  ],
  [power, [power], [true, true, false]],
  ['', [], [false, false, false]],
] as const)('of the chosen hours %j at most four count', (hours, chosen, refused) => {
  expect(chosenLoggingOptions(hours)).toEqual(chosen);
  expect(['6', '7', power].map(option => isLoggingOptionRefused(option, chosen))).toEqual(refused);
});

/**
 * Builds the download state with a single sensor in it, so a lookup of any other port finds
 * nothing.
 */
const savedWith = (port: string, field: string, value: unknown) => ({
  status: 'SUCCESS' as const,
  profileDownload: sampleProfile({ sensors: [sampleEntry(port, { [field]: value })] }),
});
const hours = savedWith('SNS_ACCELEROMETER', 'logging_interval_bat_fe', ['06:00']);
const following = savedWith('SNS_TEMP_SURFACE', 'logging_interval_bat_fe', power);

// The fourth case asks about an accelerometer in a profile that has only a surface temperature
// sensor: no saved settings, so nothing is hidden. The fifth uses a key that isn't guarded at all.
it.each<[string, SettingKey, boolean, typeof hours, boolean]>([
  ['a user can not choose it anew', loggingHoursKey, false, hours, true],
  ['a super admin can', loggingHoursKey, true, hours, false],
  ['a user keeps what is saved', 'tempHumidityLoggingTimeBatteryHr', false, following, false],
  ['a device without this sensor', 'accelerometerSamplingIntervalBattery', false, following, false],
  ['sampling of slow sensors', 'tempHumiditySamplingIntervalBattery', false, hours, false],
])('following the power setting: %s', (_name, key, isSuperAdmin, saved, isHidden) => {
  expect(shouldHideSameAsPowerOptionForSensors(power, key, isSuperAdmin, saved)).toBe(isHidden);
  // Options other than "Same as power" stay visible in each of these cases.
  expect(shouldHideSameAsPowerOptionForSensors('Every 1 hr', key, isSuperAdmin, saved)).toBe(false);
});

it('marks the interval of the airborne microphone where a device has no other slow sensor', () => {
  const microphone = sampleEntry('SNS_MIC_AIRBORNE', { sampling_interval_pwr_fe: 'Every 5 min' });
  expect(currentInterval(sampleProfile({ sensors: [microphone] }), 'tempHumiditySamplingIntervalPower')).toBe(
    'Every 5 min',
  );
});
