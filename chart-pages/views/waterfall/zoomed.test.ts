/*
 * Checks the arithmetic of zoomed against a whole of 0 to 100, including its stops at both ends
 * and its widest and narrowest result, and then how fittedTo picks a height from the visible part
 * of a spectrum.
 */
import { fittedTo, zoomed } from './zoomed';

const whole = { min: 0, max: 100 };

test.each([
  ['drawn out around its middle', { min: 0, max: 100 }, 2, 0.5, 0, { min: 25, max: 75 }],
  ['drawn out around its start', { min: 20, max: 60 }, 2, 0, 0, { min: 20, max: 40 }],
  ['moved by a tenth of itself', { min: 40, max: 60 }, 1, 0.5, 0.1, { min: 38, max: 58 }],
  ['stopped at the end', { min: 70, max: 90 }, 1, 0.5, -1, { min: 80, max: 100 }],
  ['stopped at the start', { min: 10, max: 30 }, 1, 0.5, 1, { min: 0, max: 20 }],
  ['never wider than the whole', { min: 40, max: 60 }, 0.01, 0.5, 0, whole],
  ['never so narrow that it shows nothing', whole, 1e9, 0.5, 0, { min: 49.975, max: 50.025 }],
])('a range is %s', (_how, range, factor, around, moved, expected) => {
  const { min, max } = zoomed(range, whole, factor, around, moved);
  expect([min, max]).toEqual([expect.closeTo(expected.min, 5), expect.closeTo(expected.max, 5)]);
});

test('small peaks grow once the high ones are out of view', () => {
  // These heights are exact in 32-bit floats, so toEqual needs no tolerance. From 2.5 on only 0.25
  // and 0.125 are visible; from 10 on nothing is, which gives the whole back.
  const spectrum = { xs: new Float32Array([1, 2, 3, 4]), ys: new Float32Array([0.5, 8, 0.25, 0.125]), event: {} };
  expect(fittedTo([spectrum], { min: 2.5, max: 4 }, { min: 0, max: 8 })).toEqual({ min: 0, max: 0.25 });
  expect(fittedTo([spectrum], { min: 10, max: 20 }, { min: 0, max: 8 })).toEqual({ min: 0, max: 8 });
});
