import { getETAFromMs, getFormatTimeDuration, getRelativeTime, timeDifference } from './durations';

it.each([
  [-1, 'Calculating...'],
  [0, 'Almost done...'],
  [300, 'About 0 seconds'],
  [4000, 'About 4 seconds'],
  [9600, 'About 10 seconds'],
  [13_000, 'About 15 seconds'],
  [59_700, 'About 60 seconds'],
  [60_000, 'About 1 minutes'],
  [62_000, 'About 1 minutes'],
  [63_000, 'About 1 minutes and 5 seconds'],
  [118_000, 'About 2 minutes'],
  [629_000, 'About 10 minutes'],
  [630_000, 'About 11 minutes'],
])('estimates %p ms as %p', (ms, text) => expect(getETAFromMs(ms)).toBe(text));

it.each([
  [0, 1_500_000, 's', 1, '1.5'],
  [0, 1_500_000, 'ms', 0, '1500'],
  [0, 1_005_000, 's', 2, '1.01'],
  [0, 123_456, 's', 3, '0.123'],
  [1_005_000, 0, 's', 2, '-1.01'],
  [0, 2500, 'other', 0, '3'],
])('measures from %p to %p us in %p with %p decimals', (start, end, unit, decimals, text) =>
  expect(getRelativeTime(start, end, unit, decimals)).toBe(text),
);

it('tells the age of a contact', () => {
  const minute = 60_000;
  const age = (minutes: number, current?: string) =>
    timeDifference(100 * 24 * 60 * minute, (100 * 24 * 60 - minutes) * minute, current);
  expect([age(0, 'Online'), age(4, 'Online'), age(5, 'Online')]).toEqual(['Online', 'Online', '5 minutes ago']);
  expect([age(0), age(1), age(59), age(60), age(125)]).toEqual([
    'just now',
    '1 minute ago',
    '59 minutes ago',
    '1 hour ago',
    '2 hours ago',
  ]);
  const day = 24 * 60;
  expect([age(3 * day), age(60 * day), age(99 * day)]).toEqual(['3 days ago', '2 months ago', '3 months ago']);
});

it('writes a duration in the units asked for', () => {
  expect(getFormatTimeDuration(200, 'minutes', 'seconds')).toBe('3 minutes 20 seconds');
  expect(getFormatTimeDuration(7200, 'minutes', 'seconds')).toBe('120 minutes');
  expect(getFormatTimeDuration(0, 'minutes', 'seconds')).toBe('0 seconds');
  expect(getFormatTimeDuration(180, 'minutes', 'seconds')).toBe('3 minutes');
  expect(getFormatTimeDuration(90_000, 'days', 'minutes')).toBe('1 day 1 hour');
});
