/*
 * Checks that a note of an assumed width stays inside the chart, even for points beyond its edges,
 * and that rounding errors read as 0.
 */
import { notePlace, noteTexts } from './note';

test.each([-5, 0, 12, 200, 399, 420])('the note at a point %d pixels from the left stays inside the chart', point => {
  const [chartWidth, noteWidth] = [400, 230];
  const { left, share } = notePlace(point, chartWidth);
  const start = left - share * noteWidth;
  expect(start).toBeGreaterThanOrEqual(0);
  expect(start + noteWidth).toBeLessThanOrEqual(chartWidth);
});

// The limit is a millionth of the axis maximum: 0.001 Hz and 0.000002 G here, so 0.00012 G is
// still shown.
test.each([
  [
    { x: 1.45e-16, y: 3e-17 },
    { reading: '0 G', place: '0 Hz' },
  ],
  [
    { x: 24.6, y: 0.00012 },
    { reading: '0.00012 G', place: '24.6 Hz' },
  ],
])('a point at %j reads %j', (point, texts) => {
  const scene = { x: { min: 0, max: 1000 }, y: { min: 0, max: 2 }, xUnit: 'Hz', yUnit: 'G' };
  expect(noteTexts(point, scene)).toEqual(texts);
});
