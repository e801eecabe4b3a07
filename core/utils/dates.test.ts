/*
 * Inputs are built from local date parts and read back as local time, so the expected texts don't
 * depend on the time zone of the machine. Where a result hangs on the present moment, the clock is
 * frozen or only a pattern or a bound is checked. Axis values are epoch microseconds, hence the
 * factor 1000 on getTime.
 */
import { chartXAxisTimeOnlyFormatter, xAxisFormatter } from './chartTimes';
import {
  dateToEpochMs,
  dayMs,
  defaultTimeStampRange,
  epochToReadableTs,
  formatHour,
  getAddedDaysDate,
  getAlarmFormattedDateTimeString,
  getNDaysWindowStartAndEndEpoch,
  getTimeSuffix,
  getYesterdayFrom,
} from './dates';

it('reads a time value in each of its forms', () => {
  const date = new Date(2024, 2, 5, 7, 4);
  for (const time of [date, date.getTime(), date.toISOString()])
    expect(getAlarmFormattedDateTimeString(time)).toBe('5 Mar 24 07:04');
});

it('writes moments given in seconds, and whole hours', () => {
  expect(epochToReadableTs(new Date(2024, 2, 5, 7, 4).getTime() / 1000)).toBe('05 Mar 2024, 07:04');
  expect([0, 8, 23].map(formatHour)).toEqual(['00:00', '08:00', '23:00']);
});

it('names files by the time in characters that every system takes', () => expect(getTimeSuffix()).toMatch(/^[\w-]+$/));

it('cuts a date down to whole seconds', () =>
  expect(dateToEpochMs(new Date(1_700_000_000_999))).toBe(1_700_000_000_000));

it('knows the day before and days ahead', () => {
  // Months count from 0, and 2024 is a leap year: 1 March steps back to 29 February.
  expect(getYesterdayFrom(new Date(2024, 2, 1, 9))).toEqual(new Date(2024, 1, 29, 9));
  expect(getAddedDaysDate(new Date(2024, 11, 30), 3)).toEqual(new Date(2025, 0, 2));
});

it('adds calendar days, so that the hour stays when the clocks change', () => {
  // Wherever this runs: every day of a year, the day after any change of clocks among them.
  for (let day = 1; day <= 365; day++) {
    // Day numbers beyond 31 run on into the following months, so one counter covers the year.
    const start = new Date(2024, 0, day, 12, 30);
    expect(getAddedDaysDate(start, 1).getHours()).toBe(12);
    expect(getAddedDaysDate(getYesterdayFrom(start), 1)).toEqual(start);
  }
});

it('centres a window where the future allows it and else ends it now', () => {
  jest.useFakeTimers({ now: new Date(2026, 11, 22) });
  const now = Date.now();
  // Gives both ends in days from now, negative for the past.
  const window = (daysAgo: number) =>
    getNDaysWindowStartAndEndEpoch(now - daysAgo * dayMs, 30).map(time => (time - now) / dayMs);
  // Half the window past the centre would lie 15 days ahead, so the end is held at now and the
  // full 30 days reach back from there.
  expect(window(0)).toEqual([-30, 0]);
  expect(window(2)).toEqual([-30, 0]);
  // 15 days after the centre is -40 + 15 = -25, and 30 days before that is -55.
  expect(window(40)).toEqual([-55, -25]);
  // The phone's clock is a day slow.
  expect(window(-1)).toEqual([-29, 1]);
  jest.useRealTimers();
});

it('has a default range whose ends are real dates', () => {
  // A number beyond the range of a date would come back as NaN.
  expect(new Date(defaultTimeStampRange.endTS).getTime()).toBe(defaultTimeStampRange.endTS);
  expect(Date.now()).toBeLessThan(defaultTimeStampRange.endTS);
});

it('labels a time axis by the span it shows', () => {
  const value = new Date(2024, 2, 5, 7, 4, 9).getTime() * 1000 + 321;
  const clock = new Date(value / 1000).toLocaleTimeString();
  const label = (spanUs: number) => xAxisFormatter({ value, axis: { min: value, max: value + spanUs } });
  // Both limits are strict: a span of exactly one day still shows the clock, and one of exactly 10
  // ms already adds the microseconds beyond the full millisecond.
  expect(label(86_400_000_001)).toBe('5 Mar 24');
  expect(label(86_400_000_000)).toBe(clock);
  expect(label(10_001)).toBe(clock);
  expect(label(10_000)).toBe(`${clock}-321`);
});

it('rounds the clock of a live axis up', () => {
  const midnight = new Date(2024, 2, 5).getTime() * 1000;
  // 1.000001 s is rounded up to 2 s, while a full second stays as it is.
  expect(chartXAxisTimeOnlyFormatter({ value: midnight + 1_000_001 })).toBe('00:00:02 ');
  expect(chartXAxisTimeOnlyFormatter({ value: midnight + 1_000_000 })).toBe('00:00:01 ');
});
