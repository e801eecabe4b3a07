/*
 * Pins the energy calculation to fixed results for synthetic recordings of three axes. Each test
 * changes one part of a common event, so a differing result can be traced to that change.
 */
import { calculateCloudLikeTVE, type TVEEvent } from './cloudLikeTVE';

const rate = 3200;
/**
 * Without parts the sum starts and stays at 0, which gives a silent recording of the same length.
 */
const wave = (...parts: [g: number, hz: number][]) =>
  Array.from({ length: 4096 }, (_, i) =>
    parts.reduce((sum, [g, hz]) => sum + g * Math.sin((2 * Math.PI * hz * i) / rate), 0),
  );

const event = (changes: Partial<TVEEvent> = {}): TVEEvent => ({
  event_type: 'tve',
  f_min: 10,
  f_max: 1500,
  sampling_frequency: rate,
  tve_data: [wave([0.5, 25], [0.2, 150]), wave([0.3, 25], [0.1, 300]), wave([0.25, 25], [0.4, 1000])],
  ...changes,
});

test('the phone finds the energy that the cloud finds', () => {
  const [overall, ...axes] = calculateCloudLikeTVE(event());
  expect(overall!.peak_amplitude).toBeCloseTo(1.5545, 3);
  expect(axes.map(({ peak_amplitude }) => peak_amplitude)).toEqual([
    expect.closeTo(1.226, 3),
    expect.closeTo(0.7341, 3),
    expect.closeTo(0.6119, 3),
  ]);
  expect(overall!.peak_amplitudes).toEqual([
    expect.closeTo(0.7798, 3),
    expect.closeTo(1.5545, 3),
    expect.closeTo(9.8834, 2),
  ]);
  expect(overall!.peak_frequencies).toEqual([755, 755, 755]);
});

test('without an upper edge all that the recording holds counts', () => {
  // An f_max of 0 is replaced by 0.495 of the rate, here 1584 Hz. The wider band moves the result
  // slightly, hence the looser tolerance.
  const [overall] = calculateCloudLikeTVE(event({ f_max: 0 }));
  expect(overall!.peak_amplitude).toBeCloseTo(1.5545, 2);
});

test('an axis that was measured wrongly counts for nothing', () => {
  const { tve_data: axes } = event();
  // The lone spike leaves the midpoint of the filtered extremes 2 g or more from zero, so this
  // axis is set to 0.
  const [, ...peaks] = calculateCloudLikeTVE(event({ tve_data: [...axes.slice(0, 2), wave().with(99, 500)] }));
  expect(peaks.map(({ peak_amplitude }) => peak_amplitude)).toEqual([
    expect.closeTo(1.226, 3),
    expect.closeTo(0.7341, 3),
    0,
  ]);
});

test('bands that no filter can pass are refused', () => {
  expect(() => calculateCloudLikeTVE(event({ f_min: 2000 }))).toThrow('fMin cannot be greater than fMax');
  // 1600 is exactly half of 3200, and the design demands less than half.
  expect(() => calculateCloudLikeTVE(event({ f_max: 1600 }))).toThrow('Butterworth IIR Filter is null');
  expect(() => calculateCloudLikeTVE(event({ tve_data: [wave([1, 25])] }))).toThrow('three axes');
});
