/*
 * Checks that ticks are round multiples inside the range, and that a range of rounding width
 * yields only its start.
 */
import { ticksOf } from './ticks';

test.each([
  [0, 10, 5, [0, 2, 4, 6, 8, 10]],
  [0.1, 0.52, 4, [0.2, 0.4]],
  [-3, 3, 3, [-2, 0, 2]],
  [995, 1204, 2, [1000, 1200]],
  [7, 7, 5, [7]],
  [0.3, 0.1 + 0.2, 5, [0.3]],
])('from %d to %d in about %d steps', (min, max, steps, expected) =>
  expect(ticksOf({ min, max }, steps)).toEqual(expected),
);
