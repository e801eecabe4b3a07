import { valueAt } from './sliderValue';

test.each([
  [0.5, { min: 0, max: 10, step: 1 }, 5],
  [0.34, { min: 1, max: 5, step: 0.1 }, 2.4],
  [-1, { min: 2, max: 5, step: 1 }, 2],
  [2, { min: 0, max: 10, step: 4 }, 10],
])('at %d of the track', (share, track, expected) => {
  expect(valueAt(share, track)).toBe(expected);
});
