/*
 * Checks how a finger's place becomes a moment on the x axis, and which lines have a reading to
 * show there, with made-up lines whose spacing decides the outcome.
 */
import { aimedAt, readingsAround } from './aim';

const line = (count: number, peak: number) =>
  Array.from({ length: count }, (_, x): [number, number] => [x, x === peak ? 9 : 0]);

// One unit is one pixel here, so the reach is 8: 506 is 6 from the peak, 520 is 20 away. Three
// points over 1,000 pixels are not crowded, so 496 stays although 500 is near.
test.each([
  ['beside a peak of one pixel finds its top', line(1000, 500), 506, 500],
  ['far from every peak stays', line(1000, 500), 520, 520],
  ['on points that lie apart stays', [0, 500, 1000].map((x): [number, number] => [x, x]), 496, 496],
])('a finger %s', (_where, points, x, expected) => {
  expect(aimedAt([points], x, 1)).toBe(expected);
});

// At 5000 the first line ended 4,000 ago and the second 4,100 ago, so only the nearer one speaks.
test.each([
  ['where all have readings', 405, [400, 405]],
  ['before one of them begins', 50, [50, undefined]],
  ['long after both have ended', 5000, [1000, undefined]],
])('lines are read %s', (_where, x, expected) => {
  const events = Array.from({ length: 101 }, (_, place): [number, number] => [place * 10, 1]);
  const trace = Array.from({ length: 501 }, (_, place): [number, number] => [400 + place, 2]);
  expect(readingsAround([events, trace], x).map(point => point?.[0])).toEqual(expected);
});
