/*
 * Checks the texts of the schedule rows and the rules behind the page as plain functions, without
 * drawing anything. Each case builds a profile with sampleProfile, overriding just the parts it is
 * about, and compares what the row tables or the rules make of it. Texts are compared to the
 * letter, blanks included.
 */
import { sampleEntry, sampleProfile } from '@/test/sampleProfile';
import { cloudRows, environmentRows, vibrationRows } from './rows';
import { drainsBattery, hasEnvironmentSchedule, lacksLoggingHours, loggingHourOptions } from './rules';

const week = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];
const power = 'Same as power';
/**
 * Gives the texts in the order of the rows, which the cases below rely on. Without a profile it
 * shows what the rows say before one is loaded.
 */
const textsOf = (rows: typeof cloudRows, profile?: ReturnType<typeof sampleProfile>) =>
  rows.map(({ textOf }) => textOf(profile));

// Hours may be numbers or strings. Hour 0 has to read 12 AM, and '13' with '5' has to read 01: 05
// PM. Without days there is no text, unless the hour follows the power setting, which needs no
// days.
it.each([
  [{ hour: 9, minute: 30, days: week }, 'At 09: 30 AM everyday'],
  [{ hour: 0, minute: 0, days: ['Mon'] }, 'At 12: 00 AM on Mon.'],
  [{ hour: '13', minute: '5', days: ['Mon', 'Tue', 'Wed', 'Fri'] }, 'At 01: 05 PM from Mon to Wed and  Fri.'],
  [{ hour: 12, minute: 0, days: [] }, ''],
  [{ hour: power, days: [] }, power],
])('tells uploads on battery: %j', (battery, text) => {
  expect(textsOf(cloudRows, sampleProfile({ battery }))[0]).toBe(text);
});

it('tells uploads on power, operating hours, and nothing before a profile is there', () => {
  const hours = { start: 6, end: 18, days: ['Sat', 'Sun'] };
  // The first row, uploads on battery, is cut off because the cases above cover it.
  expect(textsOf(cloudRows, sampleProfile({ power: { hour_interval: '2', days: week }, hours })).slice(1)).toEqual([
    'At every 2 hr interval everyday',
    'At 06:00 - 18:00  from Sun and  Sat.',
  ]);
  expect(textsOf(cloudRows, sampleProfile({ power: { hour_interval: 'Same as battery', days: [] } }))[1]).toBe(
    'Same as battery',
  );
  // Joining all the texts proves in one step that every row is empty without a profile.
  expect(textsOf([...cloudRows, ...vibrationRows, ...environmentRows]).join('')).toBe('');
});

it('tells logging hours in the order of the day, and intervals by their labels', () => {
  // The surface temperature comes first on purpose: its 'Every 2 hr' must not turn up in the
  // environment rows, which have to take the airborne microphone instead. 'Every 7 min' is no
  // known option and so has to give an empty text.
  const sensors = [
    sampleEntry('SNS_ACCELEROMETER', {
      logging_interval_bat_fe: ['18:00', '06:00'],
      logging_interval_pwr_fe: 'Every 1 hr',
      sampling_interval_bat_fe: power,
      sampling_interval_pwr_fe: 'Every 7 min',
    }),
    sampleEntry('SNS_TEMP_SURFACE', { logging_interval_bat_fe: 'Every 2 hr' }),
    sampleEntry('SNS_MIC_AIRBORNE', { logging_interval_bat_fe: power, logging_interval_pwr_fe: 'Every 5 min' }),
  ];
  expect(textsOf(vibrationRows, sampleProfile({ sensors }))).toEqual([
    '06:00, 18:00',
    'Every 1 hrs',
    'Same as Power',
    '',
  ]);
  expect(textsOf(environmentRows, sampleProfile({ sensors }))).toEqual([power, 'Every 5 mins', '', '']);
});

it.each([
  ['no profile yet', undefined, true],
  ['surface temperature alone', ['SNS_TEMP_SURFACE'], false],
  ['the airborne microphone', ['SNS_MIC_AIRBORNE'], true],
])('shows the schedule of slow sensors for %s: %#', (_name, ports, isShown) => {
  // Without ports the profile stays undefined, which is the case of a profile that isn't loaded.
  const profile = ports && sampleProfile({ sensors: ports.map(port => sampleEntry(port)) });
  expect(hasEnvironmentSchedule(profile)).toBe(isShown);
});

it('offers logging hours within the operating hours, both ends included', () => {
  // The start is a string and the end a number, so this also shows that both are compared as
  // numbers.
  expect(loggingHourOptions(sampleProfile({ hours: { start: '6', end: 8 } }))).toEqual([power, '6', '7', '8']);
});

it.each([
  ['uploads', { battery: { hour: power } }, true],
  ['humidity', { sensors: [sampleEntry('SNS_HUMIDITY', { sampling_interval_bat_fe: power })] }, true],
  ['the accelerometer', { sensors: [sampleEntry('SNS_ACCELEROMETER', { sampling_interval_bat_fe: power })] }, false],
])('warns of a battery that is drained by %s: %#', (_name, parts, isWarned) => {
  expect(drainsBattery(sampleProfile(parts))).toBe(isWarned);
});

// An empty string counts as no hours, just like an empty list, since both have length 0. The
// humidity sensor has no accelerometer beside it, so nothing is missing there.
it.each([
  [[sampleEntry('SNS_ACCELEROMETER', { logging_interval_bat_fe: '' })], true],
  [[sampleEntry('SNS_ACCELEROMETER', { logging_interval_bat_fe: [] })], true],
  [[sampleEntry('SNS_ACCELEROMETER', { logging_interval_bat_fe: power })], false],
  [[sampleEntry('SNS_HUMIDITY')], false],
])('misses logging hours only of an accelerometer without any (%#)', (sensors, isMissing) => {
  expect(lacksLoggingHours(sampleProfile({ sensors }))).toBe(isMissing);
});
