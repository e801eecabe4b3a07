/*
 * Checks thinning, point search and zoom arithmetic against figures that can be worked out by
 * hand. One generated line of 50,000 points serves the thinning and search cases, which only read
 * it. The zoom cases are separate rows of plain numbers.
 */
import { highestNear, nearestTo, type Point, thinned } from './thinning';
import { movedWindow } from './zoomWindow';

/**
 * Each x equals its index, so wave[place] is also the point at that x. The two spikes lie far
 * outside the sine's -1 to 1.
 */
const wave = Array.from({ length: 50_000 }, (_unused, x): Point => [
  x,
  x === 31_337 ? 99 : x === 7 ? -99 : Math.sin(x),
]);

test('thinning keeps the highest and the lowest point, the order and the ends', () => {
  // 49,999 exceeds both limits for a long line, 24,576 and about 7,324, so this goes through the
  // coarse copy first. At most two points per column keep the result below 1000.
  const few = thinned(wave, 0, 49_999, 400);
  expect(few.length).toBeLessThan(1000);
  expect(few).toContainEqual([31_337, 99]);
  expect(few).toContainEqual([7, -99]);
  expect([few[0], few.at(-1)]).toEqual([wave[0], wave.at(-1)]);
  expect(few.every(([x], place) => place === 0 || x >= few[place - 1]![0])).toBe(true);
});

test('a zoomed line runs off both edges instead of ending before them', () => {
  // The slice runs from place 101 - 1 up to, but without, 104 + 1.
  expect(thinned(wave, 100.5, 103.5, 400).map(([x]) => x)).toEqual([100, 101, 102, 103, 104]);
});

test.each([
  [-5, 0],
  [31_336.6, 31_337],
  [1e9, 49_999],
])('the point nearest to %d is the one at %d', (x, place) => {
  expect(nearestTo(wave, x)).toEqual(wave[place]);
});

test('near a touch the highest point of all lines is found, and none where there is none', () => {
  const other: Point[] = [[31_340, 120]];
  expect(highestNear([wave], 31_300, 50)).toEqual([31_337, 99]);
  expect(highestNear([wave, other], 31_300, 50)).toEqual([31_340, 120]);
  expect(highestNear([wave], 1e9, 50)).toBeUndefined();
});

test.each([
  ['fingers drawn apart around the middle', { start: 0, end: 100 }, 0.5, 0.5, 2, { start: 25, end: 75 }],
  ['a drag to the right shows what lies before', { start: 40, end: 60 }, 0.2, 0.7, 1, { start: 30, end: 50 }],
  ['a drag stops at the end', { start: 70, end: 90 }, 1, 0, 1, { start: 80, end: 100 }],
  ['zooming out ends with the whole', { start: 40, end: 60 }, 0.5, 0.5, 0.01, { start: 0, end: 100 }],
  ['zooming in ends at the least span', { start: 0, end: 100 }, 0, 0, 1e6, { start: 0, end: 1 }],
])('%s', (_what, from, before, after, growth, expected) => {
  // For the drag to the right, 40 + 20 * 0.2 = 44 lies under the finger, and 44 - 20 * 0.7 = 30 is
  // the new start.
  const { start, end } = movedWindow(from, before, after, growth, 1);
  expect([start, end]).toEqual([expect.closeTo(expected.start), expect.closeTo(expected.end)]);
});
