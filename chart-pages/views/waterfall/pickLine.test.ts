/*
 * Checks which peak a touch finds when two lines overlap on the screen, and that a touch far from
 * both finds none.
 */
import { pickLine } from './pickLine';

const spectrum = (values: number[]) => ({
  xs: Float32Array.from(values.keys()),
  ys: Float32Array.from(values),
  event: {},
});
const spectra = [spectrum([0, 1, 2, 1, 10, 1, 0, 0, 0, 0, 0]), spectrum([0, 0, 0, 0, 0, 0, 0, 0, 5, 0, 0])];
const rows = [
  { left: 0, width: 100, base: 100, height: 50, depth: 0 },
  { left: 20, width: 100, base: 80, height: 50, depth: 1 },
];
const pick = (x: number, y: number) => pickLine(spectra, rows, { min: 0, max: 10 }, { min: 0, max: 10 }, { x, y });

// On the flank at 42, 80 the front peak misses by 2 + 6 = 8. The flat line behind is hit exactly
// but counts 10, so the peak wins.
test.each([
  ['beside a peak finds its top', 48, 55, { index: 0, x: 4, y: 10, left: 40, top: 50 }],
  [
    'on the flank of a high peak finds its top, not the flat line behind',
    42,
    80,
    { index: 0, x: 4, y: 10, left: 40, top: 50 },
  ],
  ['on the line behind finds that one', 97, 50, { index: 1, x: 8, y: 5, left: 100, top: 55 }],
  ['far above every line finds nothing', 48, 5, null],
])('a touch %s', (_where, x, y, expected) => expect(pick(x, y)).toEqual(expected));
