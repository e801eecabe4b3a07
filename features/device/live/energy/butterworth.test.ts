/*
 * Checks the filter design by its frequency response, then the whole energy calculation against
 * the physics of a pure sine. The first test evaluates the designed coefficients directly, while
 * the second sends a wave on one axis through filtering and integration.
 */
import { designButterworthBandPass } from './butterworth';
import { calculateCloudLikeTVE } from './cloudLikeTVE';

/** How much of a sine of this frequency the filter leaves. */
const gainAt = (hz: number, [lowHz, highHz]: readonly [number, number], samplingHz: number): number => {
  const { b, a } = designButterworthBandPass(4, [lowHz, highHz], samplingHz)!;
  const turn = (2 * Math.PI * hz) / samplingHz;
  // The coefficient at place k belongs to a delay of k samples, so these two sums are the real and
  // imaginary parts of the response, up to a sign that the length ignores.
  const size = (coefficients: readonly number[]) =>
    Math.hypot(
      coefficients.reduce((sum, value, place) => sum + value * Math.cos(turn * place), 0),
      coefficients.reduce((sum, value, place) => sum + value * Math.sin(turn * place), 0),
    );
  return size(b) / size(a);
};

test.each([
  [[10, 1500], 3200],
  [[5, 150], 400],
] as const)('a band of %j at %i Hz passes whole, and halves the power at its edges', (band, samplingHz) => {
  const [low, high] = band;
  expect(gainAt(Math.sqrt(low * high), band, samplingHz)).toBeCloseTo(1, 4);
  expect(band.map(hz => gainAt(hz, band, samplingHz))).toEqual([
    expect.closeTo(Math.SQRT1_2, 5),
    expect.closeTo(Math.SQRT1_2, 5),
  ]);
  // Four poles: 24 dB an octave below the band.
  expect(gainAt(low / 2, band, samplingHz) / gainAt(low / 4, band, samplingHz)).toBeCloseTo(16, 0);
});

test.each([25, 50, 80])('one g at %i Hz moves as fast and as far as mechanics say', hz => {
  const samplingHz = 3200;
  const still = Array.from({ length: 16_384 }, () => 0);
  const wave = still.map((_, place) => Math.sin((2 * Math.PI * hz * place) / samplingHz));
  const [overall] = calculateCloudLikeTVE({
    event_type: 'tve',
    f_min: 10,
    f_max: 1500,
    sampling_frequency: samplingHz,
    tve_data: [wave, still, still],
  });
  // Each integration of a sine divides its amplitude by 2πf: at 50 Hz one g gives about 1.229
  // inches a second, then about 3.91 mils.
  const inchesPerSecond = 386.0886 / (2 * Math.PI * hz);
  const mils = (1000 * inchesPerSecond) / (2 * Math.PI * hz);
  const [g, velocity, displacement] = overall!.peak_amplitudes;
  // The edges of a reading cost less than one percent.
  for (const share of [g, velocity / inchesPerSecond, displacement / mils])
    expect(Math.abs(share - 1)).toBeLessThan(0.01);
});
