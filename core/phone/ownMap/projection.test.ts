/*
 * Checks that moving by pixels and projecting to pixels undo each other, and that grid lines stay
 * readable at very different zooms.
 */
import { gridLines, type MapView, movedBy, toPixels } from './projection';

const view: MapView = { center: { latitude: 52, longitude: 5 }, span: 0.02, width: 400, height: 800 };

test('a dragged marker names the place on which it is dropped', () => {
  const marker = { latitude: 52.004, longitude: 5.001 };
  const start = toPixels(view, marker);
  const end = toPixels(view, movedBy(view, marker, { x: 60, y: -25 }));
  expect(end.x - start.x).toBeCloseTo(60);
  expect(end.y - start.y).toBeCloseTo(-25);
});

// At 800 pixels of height the steps come out as 0.005, 1 and 0.0001 degrees, which is 200, 100 and
// about 133 pixels.
test.each([
  ['a hall', 0.02],
  ['a country', 8],
  ['a yard', 0.0006],
])('lines over %s stand at round degrees, and can be told apart', (_, span) => {
  const lines = gridLines({ ...view, span }, 'latitude');
  expect(lines.length).toBeGreaterThan(2);
  // Labels with too few decimals would repeat here.
  expect(new Set(lines.map(({ label }) => label)).size).toBe(lines.length);
  const [first, second] = lines;
  expect(Math.abs(first!.pixels - second!.pixels)).toBeGreaterThanOrEqual(90);
});
