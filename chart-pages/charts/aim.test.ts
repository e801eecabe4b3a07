import { aimedAt } from './aim';

const line = (count: number, peak: number) =>
  Array.from({ length: count }, (_, x): [number, number] => [x, x === peak ? 9 : 0]);

test.each([
  ['beside a peak of one pixel finds its top', line(1000, 500), 506, 500],
  ['far from every peak stays', line(1000, 500), 520, 520],
  ['on points that lie apart stays', [0, 500, 1000].map((x): [number, number] => [x, x]), 496, 496],
])('a finger %s', (_where, points, x, expected) => {
  expect(aimedAt([points], x, 1)).toBe(expected);
});
