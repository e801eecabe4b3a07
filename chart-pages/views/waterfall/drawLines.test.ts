/*
 * Checks which line hides which, on a picture small enough to count its pixels, and that the
 * projected rows stay within the margins. The drawing tests go through one helper that paints two
 * lines and returns a number per pixel, telling which line is seen there.
 */
import { drawLines } from './drawLines';
import { rowsOf } from './projection';

const spectrum = (values: number[]) => ({
  xs: Float32Array.from(values.keys()),
  ys: Float32Array.from(values),
  event: {},
});
const range = { x: { min: 0, max: 9 }, y: { min: 0, max: 10 } };

/**
 * Each colour differs only in red, the lowest byte of a pixel. So the result holds 0 for nothing,
 * 1 for the front line and 2 for the back one.
 */
const paint = (front: number[], back: number[]) => {
  const [width, height] = [10, 30];
  const pixels = new Uint32Array(width * height);
  const rows = [
    { left: 0, width: 9, base: 29, height: 20, depth: 0 },
    { left: 0, width: 9, base: 24, height: 20, depth: 1 },
  ];
  const colours = [
    [1, 0, 0],
    [2, 0, 0],
  ] as const;
  drawLines(pixels, width, height, { spectra: [spectrum(front), spectrum(back)], rows, colours, ...range, scale: 1 });
  return Array.from({ length: height }, (_unused, line) =>
    Array.from(pixels.subarray(line * width, (line + 1) * width), pixel => pixel & 0xff),
  );
};

test('a peak in front hides the flat line behind it, which shows beside it', () => {
  const flat = Array.from({ length: 10 }, () => 0);
  const picture = paint(flat.with(5, 9), flat);
  expect(picture[24]?.[1]).toBe(2);
  expect(picture[24]?.[5]).toBe(1);
  expect(picture.flat().filter(pixel => pixel === 1).length).toBeGreaterThan(10 + 15);
});

test('a higher peak behind stands out above the one in front', () => {
  const flat = Array.from({ length: 10 }, () => 0);
  const column = paint(flat.with(5, 3), flat.with(5, 9)).map(line => line[5]);
  expect(column.indexOf(2)).toBeLessThan(column.indexOf(1));
  expect(column.lastIndexOf(2)).toBeLessThan(column.indexOf(1));
});

test.each([0.5, 4.75, 13])('with a tilt of %d every line stays on the screen, the nearest in front', alpha => {
  const margins = { marginLeft: 60, marginRight: 25, marginTop: 23, marginBottom: 49 };
  // With 30 rows, -8 and 8 both reach the limit of the sideways shift, 0.45 of the width, while
  // 1.5 stays just below it at about 0.446.
  for (const beta of [-8, 1.5, 8]) {
    const rows = rowsOf({ alpha, beta, margins, lineGap: 30, viewDistance: 1 }, 30, { width: 390, height: 500 });
    // The front row stands on the bottom margin whatever the angles: 500 - 49 = 451. The bounds
    // below are 60 and 390 - 25 = 365, with 0.1 left for rounding.
    expect(rows[0]?.base).toBe(451);
    for (const { left, width, base, height } of rows) {
      expect(left).toBeGreaterThanOrEqual(59.9);
      expect(left + width).toBeLessThanOrEqual(365.1);
      expect(base - height).toBeGreaterThanOrEqual(0);
    }
  }
});
