/** @jest-environment ./test/zones.js */
import { dayOrHour, timeLabel, toMs } from './time';
import { timeTicks } from './timeTicks';

const hourMs = 3_600_000;
const dayMs = 24 * hourMs;
/**
 * Text without a zone is read as local time, so the expected labels don't depend on where the
 * tests run.
 */
const at = (text: string) => new Date(text).getTime();
/**
 * Cuts out month, day, year, hour and minute, as in "Mar 07 2024 14:05".
 */
const local = (time: number) => new Date(time).toString().slice(4, 21);

test.each([
  [1_700_000_000_000, 1_700_000_000_000],
  [1_700_000_000_000_000, 1_700_000_000_000],
])('%d is read as milliseconds', (time, expected) => expect(toMs(time)).toBe(expected));

test.each([
  ['two days', 2 * dayMs, '7 Mar 24'],
  ['six hours', 6 * hourMs, '2:05 PM'],
  ['one minute', 60_000, '2:05:09 PM'],
  ['five seconds', 5000, '2:05:09 PM-250'],
])('over %s a label reads so', (_what, span, text) => {
  // Locale data may put a narrow no-break space before PM, so any whitespace is made plain before
  // comparing.
  expect(timeLabel(at('2024-03-07T14:05:09.250'), span).replaceAll(/\s/g, ' ')).toBe(text);
});

test('over a few days the labels between midnights show the hour', () => {
  const labels = ['2024-03-07T00:00', '2024-03-07T12:00'].map(time =>
    dayOrHour(at(time), 2 * dayMs).replaceAll(/\s/g, ' '),
  );
  expect(labels).toEqual(['7 Mar 24', '12:00 PM']);
});

// After the two ends come the most steps, the least step in milliseconds, and pieces that must
// occur somewhere among the joined ticks.
test.each([
  ['a month', '2024-03-01T08:00', '2024-03-31T08:00', 5, 0, ['00:00', 'Mar']],
  ['a day', '2024-03-07T03:10', '2024-03-08T03:10', 4, 0, [':00', '06:00']],
  ['an hour', '2024-03-07T03:10', '2024-03-07T04:10', 4, 0, ['03:15', '03:30']],
  ['two years', '2023-02-10T00:00', '2025-02-10T00:00', 4, 0, ['Jul 01', '2024']],
])('ticks over %s stand at full local times', (_what, from, to, most, least, parts) => {
  const ticks = timeTicks(at(from), at(to), most, least);
  expect(ticks.length).toBeGreaterThan(1);
  // A range cut into n steps has n + 1 ends.
  expect(ticks.length).toBeLessThanOrEqual(most + 1);
  expect(ticks.every(tick => tick >= at(from) && tick <= at(to))).toBe(true);
  for (const part of parts) expect(ticks.map(local).join()).toContain(part);
});

test('day ticks stay at midnight where the clocks change', () => {
  // The range holds ten midnights, 26 March to 4 April. Where clocks go forward on 31 March, plain
  // steps of 24 hours would stand at 01:00 from then on.
  const ticks = timeTicks(at('2024-03-25T12:00'), at('2024-04-04T12:00'), 10, dayMs);
  expect(ticks.map(tick => new Date(tick).getHours())).toEqual(ticks.map(() => 0));
  expect(ticks).toHaveLength(10);
});

/**
 * Nothing imports this, so it must be a global when the tests run. Times have to be made inside
 * the callback, because local text is read in the zone of that moment.
 */
declare const inZone: <T>(zone: string, run: () => T) => T;

// Lord Howe shifts its clocks by only half an hour, and Kolkata lies half an hour off full UTC
// hours, so ticks counted in UTC hours would miss the full local ones.
test.each([
  ['Europe/Berlin', '2024-03-30T20:00', '2024-04-01T20:00', 2],
  ['Europe/Berlin', '2024-10-26T20:00', '2024-10-28T20:00', 2],
  ['America/New_York', '2024-03-09T10:00', '2024-03-11T10:00', 2],
  ['Australia/Lord_Howe', '2024-04-06T10:00', '2024-04-08T10:00', 2],
  ['Asia/Kolkata', '2024-03-09T10:00', '2024-03-11T10:00', 2],
])('in %s an axis keeps its dates from %s on', (zone, from, to, midnights) =>
  inZone(zone, () => {
    const ticks = timeTicks(at(from), at(to), 10);
    expect(ticks.filter(tick => new Date(tick).getHours() === 0)).toHaveLength(midnights);
    expect(ticks.every(tick => new Date(tick).getMinutes() === 0)).toBe(true);
  }),
);

// The last column is the day of the month on which the clocks change at midnight. Where 00:00 is
// left out, that day begins at 01:00 and must still get its date.
test.each([
  ['America/Santiago', '2024-09-06T10:00', 8],
  ['Africa/Cairo', '2024-04-24T10:00', 26],
  ['Asia/Beirut', '2024-03-29T10:00', 31],
  ['America/Havana', '2024-03-08T10:00', 10],
  // Here midnight comes twice.
  ['America/Havana', '2024-11-01T10:00', 3],
])('in %s each day has its date once, also that on which midnight is left out, from %s on', (zone, from, day) =>
  inZone(zone, () => {
    // Starting at 10:00, a reach of 4 or 9 days takes in just as many new dates, though one day is
    // an hour shorter or longer.
    for (const days of [4, 9]) {
      const reach = [at(from), at(from) + days * dayMs] as const;
      const labels = timeTicks(...reach, 10).map(tick => dayOrHour(tick, days * dayMs));
      // Hour labels contain a colon, dates don't.
      const dates = labels.filter(label => !label.includes(':'));
      expect(dates).toHaveLength(days);
      expect(dates.filter(date => date.startsWith(`${day} `))).toHaveLength(1);
    }
  }),
);

test('an hour that the clocks leave out has no second tick', () =>
  inZone('Europe/Berlin', () => {
    // 02:00 doesn't exist on this day and would be read as 03:00, giving that hour twice. Eight
    // ticks span only seven real hours.
    const ticks = timeTicks(at('2024-03-31T00:00'), at('2024-03-31T08:00'), 10);
    expect(ticks.map(tick => new Date(tick).getHours())).toEqual([0, 1, 3, 4, 5, 6, 7, 8]);
  }));

test('an axis whose times could not be read has no ticks', () =>
  expect(timeTicks(Number.NaN, Number.NaN, 5)).toEqual([]));
