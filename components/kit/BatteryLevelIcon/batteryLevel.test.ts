/*
 * Pins the edges of the bands, a value between two of them and values outside 0 to 100.
 */
import { getBatteryLevelFromPercent } from './batteryLevel';

test.each([
  [undefined, 'empty'],
  [0, 'empty'],
  [0.5, 'empty'],
  [1, 1],
  [20.99, 1],
  [20.995, 'empty'],
  [21, 2],
  [80.99, 4],
  [99.99, 5],
  [100, 'full'],
  [101, 'empty'],
  [-1, 'empty'],
])('%s percent', (percent, level) => {
  expect(getBatteryLevelFromPercent(percent)).toBe(level);
});
