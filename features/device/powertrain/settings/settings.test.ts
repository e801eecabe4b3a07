/*
 * Covers the battery settings from three sides: the texts the fields show, the rule that decides
 * whether a sheet may be closed, and the option that is ticked for a saved powertrain. The cases
 * start from the form's initial settings and change only the part in question, so a failure points
 * at that part.
 */
import { daysOfWeek } from '@/core/records/weekdays';
import { loadPowertrain } from '../form/load';
import { type PowertrainAdditionalSettings, PowertrainInitialState } from '../form/state';
import { checkSelectedSetting, isSheetCloseable } from '../sheet/choices';
import { PowertrainBottomSheetTypes as Sheets } from '../sheet/control';
import { savedPowertrain } from '../testing/savedPowertrain';
import { settingRows } from './rows';
import { cloudUpdateText, loggingText, operatingHoursText } from './texts';

const { additionalSettings: initial } = PowertrainInitialState;
/**
 * Marks the chosen days in a list that keeps the order of the week, whatever the order of the
 * arguments. Called with none, it gives a full week with no day chosen.
 */
const on = (...chosen: string[]) => daysOfWeek.map(name => ({ name, isSelected: chosen.includes(name) }));
/**
 * Merges the change into the initial hours, so a case that gives only days keeps the range 00-23.
 */
const running = (change: Partial<PowertrainAdditionalSettings['operatingHours']>) => ({
  ...initial,
  operatingHours: { ...initial.operatingHours, ...change },
});

// Days are read in week order from Sunday, so Sat and Sun become "Sun and Sat." In the last case
// Sun, Mon, Tue and Wed follow each other and shrink to "Sun to Wed", while Fri stands apart after
// the gap.
it.each([
  ['00-23 everyday', {}],
  ['06-09 Mon, Wed and Fri.', { start: 6, end: 9, days: on('Mon', 'Wed', 'Fri') }],
  ['00-23 Sun and Sat.', { days: on('Sat', 'Sun') }],
  ['00-23 Sun to Wed and Fri.', { days: on('Mon', 'Tue', 'Wed', 'Fri', 'Sun') }],
])('operating hours read "%s"', (text, change) => {
  expect(operatingHoursText(running(change))).toBe(text);
});

it('times have two digits, and no time says what to do', () => {
  const update = { ...initial.cloudUpdateIntervalBattery, hour: 7, minute: 5 };
  expect(cloudUpdateText({ ...initial, cloudUpdateIntervalBattery: update })).toBe('07:05 everyday');
  expect(loggingText({ ...initial, loggingIntervalBattery: ['3', '15'] })).toBe('03:00, 15:00');
  expect(loggingText({ ...initial, loggingIntervalBattery: [] })).toBe('Select at-least one interval');
});

// Each sheet answers for its own setting alone: with no working day the sheet for operating hours
// stays open, but the one for the G range may close. The end must also differ from the start, so 8
// to 8 is refused and 8 to 9 accepted.
it.each([
  ['no logging hour', Sheets.LOGGING_TIME_BATTERY_HR, { ...initial, loggingIntervalBattery: [] }, false],
  [
    'no day of updates',
    Sheets.CLOUD_UPDATE_INTERVAL,
    { ...initial, cloudUpdateIntervalBattery: { ...initial.cloudUpdateIntervalBattery, days: on() } },
    false,
  ],
  ['no day of work', Sheets.OPERATING_HOURS, running({ days: on() }), false],
  ['an end at the start', Sheets.OPERATING_HOURS, running({ start: 8, end: 8 }), false],
  ['working hours', Sheets.OPERATING_HOURS, running({ start: 8, end: 9 }), true],
  ['a choice of another sheet', Sheets.G_RANGE, running({ days: on() }), true],
])('with %s the sheet can be closed or not', (_, sheet, settings, isCloseable) => {
  expect(isSheetCloseable(sheet, settings)).toBe(isCloseable);
});

// The saved text has to match an option's value exactly after loading. Comparing the whole list of
// ticked values catches a missing tick as well as a second one.
it.each(['Every 15 min', 'Every 1 hr', 'Every 2 hr'])(
  'a saved powertrain that samples "%s" has that option ticked',
  value => {
    const profile_config_json = { ...savedPowertrain.profile_config_json, sampling_interval_bat_fe: value };
    const form = loadPowertrain(PowertrainInitialState, { ...savedPowertrain, profile_config_json }, 'edit');
    // The sampling row ignores both arguments, so the initial settings and an empty firmware list
    // will do.
    const options = settingRows.find(({ id }) => id === 'SAMPLING_INTERVAL')!.optionsOf(initial, []);
    const isTicked = (option: (typeof options)[number]) =>
      checkSelectedSetting(form, { key: 'sampling_interval_battery', option });
    expect(options.filter(isTicked).map(option => option.value)).toEqual([value]);
  },
);
