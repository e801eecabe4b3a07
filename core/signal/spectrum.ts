// Amplitude spectra of readings that the phone took itself.
import { magnitudesOf } from './fft';

type Point = readonly [x: number, y: number];

const meanOf = (values: ArrayLike<number>): number => {
  let sum = 0;
  for (let at = 0; at < values.length; at++) sum += values[at]!;
  return sum / values.length;
};

export const getMeanSubtractedData = (values: ArrayLike<number>): Float64Array => {
  const mean = meanOf(values);
  const centred = new Float64Array(values.length);
  for (let at = 0; at < values.length; at++) centred[at] = values[at]! - mean;
  return centred;
};

const nextPowerOf2 = (count: number) => 2 ** Math.ceil(Math.log2(count));

/**
 * Spectrum of the samples in the points' second places, in their unit and peak scale: a sine of amplitude A on a bin
 * shows nearly A. Less than two samples have no spectrum.
 */
export const getFFTData = (points: readonly Point[], samplingHz: number): Point[] => {
  const count = points.length;
  if (count < 2) return [];
  const size = nextPowerOf2(count);
  const samples = new Float64Array(size);
  for (let at = 0; at < count; at++) samples[at] = points[at]![1];
  const mean = meanOf(samples.subarray(0, count));
  // A Hann window; the scale makes up for what it takes away.
  let weights = 0;
  for (let at = 0; at < count; at++) {
    const weight = 0.5 - 0.5 * Math.cos((2 * Math.PI * at) / (count - 1));
    weights += weight;
    samples[at] = (samples[at]! - mean) * weight;
  }
  const scale = weights === 0 ? 0 : 2 / weights;
  return Array.from(magnitudesOf(samples), (magnitude, bin) => [(bin * samplingHz) / size, magnitude * scale] as const);
};
