/**
 * Turns a percent into a level by looking for the band that holds it, both ends included. Null,
 * undefined and a percent in no band, such as 101 or 20.995, give 'empty'.
 */
export type BatteryLevel = 'empty' | 1 | 2 | 3 | 4 | 5 | 'full';

const bands: readonly { from: number; to: number; level: BatteryLevel }[] = [
  { from: 0, to: 0.99, level: 'empty' },
  { from: 1, to: 20.99, level: 1 },
  { from: 21, to: 40.99, level: 2 },
  { from: 41, to: 60.99, level: 3 },
  { from: 61, to: 80.99, level: 4 },
  { from: 81, to: 99.99, level: 5 },
  { from: 100, to: 100, level: 'full' },
];

export const getBatteryLevelFromPercent = (percent?: number | null): BatteryLevel =>
  percent == null ? 'empty' : (bands.find(band => band.from <= percent && percent <= band.to)?.level ?? 'empty');
