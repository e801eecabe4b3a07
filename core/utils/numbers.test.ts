import {
  binarySearchClosest,
  getArrayAverage,
  getAspectRatioSize,
  getRangeBoundNumber,
  isLowDecimalPrecisionValuesEqual,
  secondsToMinutes,
  toSafeNumber,
} from './numbers';
import { checkInRange, safeBoundRange } from './ranges';

it.each([
  ['abc', undefined, 0],
  [undefined, undefined, 0],
  ['', undefined, 0],
  [' 12.5 ', undefined, 12.5],
  ['-1e3', undefined, -1000],
  ['0x1A', undefined, 26],
  ['0b11', undefined, 0],
  ['Infinity', undefined, 0],
  [Infinity, 2, Infinity],
  [NaN, undefined, 0],
  [true, undefined, 1],
  [[5], undefined, 0],
  [2.5, 0, 3],
  [0.125, 2, 0.13],
  [2.345, 2, 2.35],
  [1.005, 2, 1],
  [-0.125, 2, -0.13],
  [-0.001, 2, 0],
])('reads %p with %p decimals as %p', (value, decimals, expected) =>
  expect(toSafeNumber(value, decimals)).toBe(expected),
);

it('compares numbers at a coarser precision', () => {
  expect(isLowDecimalPrecisionValuesEqual('1.234', 1.2301, 2)).toBe(true);
  expect(isLowDecimalPrecisionValuesEqual(1.234, 1.2401, 2)).toBe(false);
});

it.each([
  [5, undefined, 3, 5],
  [5, 0, 3, 3],
  [5, 7, undefined, 7],
  [5, 7, 3, 7],
])('holds %p between %p and %p', (x, min, max, expected) => expect(getRangeBoundNumber(x, min, max)).toBe(expected));

it.each([
  [75, '1:15'],
  [59.9, '0:59'],
  [3600, '60:00'],
])('writes %p seconds as %p', (seconds, expected) => expect(secondsToMinutes(seconds)).toBe(expected));

it.each([
  [[1, 5, 10], 4, 1],
  [[1, 5, 10], 3, 1],
  [[1, 5, 10], 2.9, 0],
  [[1, 5, 10], 12, 2],
  [[1, 5, 10], 1, 0],
  [[1, 5, 10], -4, 0],
  [[7], 0, 0],
  [[], 1, -1],
])('finds in %p the place nearest to %p', (list, target, expected) =>
  expect(binarySearchClosest(list, target)).toBe(expected),
);

it('averages a list, and finds no number for an empty one', () => {
  expect(getArrayAverage([1, 2, 6])).toBe(3);
  expect(getArrayAverage([])).toBeNaN();
});

it('keeps the given side of a picture', () => {
  expect(getAspectRatioSize({ aspectRatio: 2, width: 100 })).toEqual({ width: 100, height: 50 });
  expect(getAspectRatioSize({ aspectRatio: 2, height: 100 })).toEqual({ width: 200, height: 100 });
});

const bounds = { min: 0, max: 10 };

it.each([
  [{ min: -1, max: 5 }, bounds, 'min', { min: 0, max: 5 }],
  [{ min: 5, max: 12 }, bounds, 'max', { min: 5, max: 10 }],
  [{ min: 10, max: 12 }, bounds, 'min_max', bounds],
  [{ min: -2, max: 0 }, bounds, 'min_max', bounds],
  [{ min: 0, max: 10 }, bounds, 'in_range', bounds],
  [{ min: 0, max: 10 }, { min: 2, max: 8 }, 'min_max', { min: 2, max: 8 }],
  [{ min: 3, max: 3 }, bounds, 'in_range', bounds],
])('finds %p within %p: %p, and repairs it', (range, limits, check, repaired) => {
  expect(checkInRange(range, limits)).toBe(check);
  expect(safeBoundRange(range, limits, checkInRange(range, limits))).toEqual(repaired);
});

it('keeps an empty range on request', () => {
  expect(safeBoundRange({ min: 3, max: 3 }, bounds, 'in_range', false)).toEqual({ min: 3, max: 3 });
});
