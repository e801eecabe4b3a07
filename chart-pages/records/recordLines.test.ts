import { readRecordLines } from './recordLines';

const hourMs = 3_600_000;
const midnight = new Date('2024-03-07T00:00').getTime();
const every = (stepMs: number, count: number) =>
  Array.from({ length: count }, (_unused, index) => midnight + index * stepMs);

const read = (type: string, times: number[], isByHourMinuteSecondSelected?: boolean) =>
  readRecordLines({
    xAxis: { hasTimeAxis: true, xAxisCategories: times, labels: { isByHourMinuteSecondSelected } },
    series: [{ type, data: times.map(() => 1) }],
  });

const plain = (text: string | undefined) => text?.replaceAll(/\s/g, ' ');

test.each([
  ['one day', every(24 * hourMs, 1), false, ['7 Mar 24'], '7 Mar 24'],
  ['two days', every(24 * hourMs, 2), false, ['7 Mar 24', '8 Mar 24'], '7 Mar 24'],
  ['hours of a day', every(hourMs, 3), true, ['12:00 AM', '1:00 AM', '2:00 AM'], '7 Mar 24 12:00:00 AM'],
  ['half days', every(12 * hourMs, 4), true, ['7 Mar 24', '12:00 PM', '8 Mar 24', '12:00 PM'], '7 Mar 24 12:00:00 AM'],
])('bars over %s are named so that they can be told apart', (_what, times, isByHour, names, fullName) => {
  const { names: shown, placeText } = read('column', times, isByHour);
  expect(shown?.map(plain)).toEqual(names);
  expect(plain(placeText(0))).toBe(fullName);
});

test.each([
  ['a day each', every(24 * hourMs, 3), '7 Mar 24'],
  ['an hour each', every(hourMs, 3), '7 Mar 24 12:00:00 AM'],
])('values that stand for %s are labelled with the parts of the time that matter', (_what, times, text) => {
  expect(plain(read('line', times).placeText(midnight))).toBe(text);
});

test('points that arrive unsorted are drawn in the order of their days', () => {
  const record = {
    xAxis: { hasTimeAxis: true },
    series: [
      {
        type: 'line',
        data: [
          { x: midnight + 9, y: 2 },
          { x: midnight, y: 1 },
        ],
      },
    ],
  };
  expect(readRecordLines(record).lines).toEqual([
    [
      [midnight, 1],
      [midnight + 9, 2],
    ],
  ]);
});

test('a single reading stands in the middle of its axis', () => {
  const { reach } = readRecordLines({ xAxis: { type: 'datetime' }, series: [{ type: 'line', data: [[midnight, 1]] }] });
  expect((reach![0] + reach![1]) / 2).toBe(midnight);
  expect(reach![1]).toBeGreaterThan(midnight);
});
