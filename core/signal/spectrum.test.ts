/*
 * Checks the amplitude spectrum in two ways: against a transform summed term by term here, and
 * against sines and constants whose answer is known beforehand. The points carry a sample's place
 * first and its value second; the spectrum reads just the value, so the sampling rate goes in
 * beside them. The measures of spikiness are compared with fixed figures.
 */
import { getFFTData, getMeanSubtractedData } from './spectrum';
import { calculateCrestFactor, calculateKurtosis } from './statistics';

type Point = readonly [number, number];

const at = (samplingHz: number, count: number, valueAt: (seconds: number) => number): Point[] =>
  Array.from({ length: count }, (_, place) => [place, valueAt(place / samplingHz)]);

const sine = (hz: number, amplitude: number) => (seconds: number) => amplitude * Math.sin(2 * Math.PI * hz * seconds);

it('gives the amplitudes that the definition of the transform gives', () => {
  // The mean is 0 and the window weighs 0, 0.75, 0.75, 0, which leaves a lone -0.75: its magnitude
  // is 0.75 in each bin, and times the scale 2 / 1.5 that makes 1.
  const four = getFFTData(
    [1, 0, -1, 0].map((value, place) => [place, value] as const),
    4,
  );
  expect(four).toEqual([
    [0, expect.closeTo(1)],
    [1, expect.closeTo(1)],
  ]);
  // Both kinds of size: powers of four, and twice those.
  for (const size of [2, 8, 16, 32, 64]) {
    const samples = Array.from({ length: size }, (_, place) => ((place * 37) % 11) - 5);
    const mean = samples.reduce((sum, value) => sum + value, 0) / size;
    const weights = samples.map((_, place) => 0.5 - 0.5 * Math.cos((2 * Math.PI * place) / (size - 1)));
    // With two samples both weights are 0; dividing by Infinity then gives the scale 0, as in
    // getFFTData, instead of NaN.
    const scale = 2 / (weights.reduce((sum, weight) => sum + weight, 0) || Infinity);
    const expected = Array.from({ length: size / 2 }, (_, bin) => {
      let [re, im] = [0, 0];
      samples.forEach((value, place) => {
        const angle = (-2 * Math.PI * bin * place) / size;
        re += (value - mean) * weights[place]! * Math.cos(angle);
        im += (value - mean) * weights[place]! * Math.sin(angle);
      });
      return [expect.closeTo((bin * 100) / size), expect.closeTo(Math.hypot(re, im) * scale)];
    });
    expect(
      getFFTData(
        samples.map((value, place) => [place, value] as const),
        100,
      ),
    ).toEqual(expected);
  }
});

it('shows a sine at its frequency with its amplitude, and nothing of a constant', () => {
  const spectrum = getFFTData(
    at(3200, 4096, seconds => 5 + sine(50, 0.8)(seconds)),
    3200,
  );
  expect(spectrum).toHaveLength(2048);
  // Bins are 3200 / 4096 = 0.78125 Hz apart, so 50 Hz falls exactly on bin 64, where the peak
  // shows its full height.
  expect(spectrum[64]).toEqual([50, expect.closeTo(0.8, 3)]);
  expect(Math.max(...spectrum.filter(([hz]) => Math.abs(hz - 50) > 3).map(([, y]) => y))).toBeLessThan(0.001);
});

it('fills up to a power of two, and has no spectrum of less than two samples', () => {
  const padded = getFFTData(at(3200, 5000, sine(50, 1)), 3200);
  expect(padded).toHaveLength(4096);
  expect(padded[1]![0]).toBe(3200 / 8192);
  expect([getFFTData([], 100), getFFTData([[0, 1]], 100)]).toEqual([[], []]);
  // The mean of an empty list is NaN, but there is no value to take it from, so the result is
  // empty too.
  expect([[1, 2, 6], []].map(values => [...getMeanSubtractedData(values)])).toEqual([[-2, -1, 3], []]);
});

// In the first row the squared deviations average 1.25 and their squares 2.5625, so the kurtosis
// is 2.5625 / 1.5625 - 3 = -1.36.
it.each([
  [[1, 2, 3, 4], '-1.3600', '1.4606'],
  // The largest sample counts, not the largest deflection.
  [[-3, -1, 1], '-1.5000', '0.5222'],
  [[2, 2, 2], 'NaN', '1.0000'],
  [[0, 0], 'NaN', 'NaN'],
])('calls %j as spiky as %s and %s', (values, kurtosis, crestFactor) => {
  expect(calculateKurtosis(values).toFixed(4)).toBe(kurtosis);
  expect(calculateCrestFactor(values).toFixed(4)).toBe(crestFactor);
});
