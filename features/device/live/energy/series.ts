// Filters and integrals over the samples of one axis.
import { getMeanSubtractedData } from '@/core/signal/spectrum';

/** The share of a recording that is faded in and out, and the share that an integral drops at each end. */
export const defaultAlpha = 0.05;

/** Both lists of coefficients are equally long. */
export const lFilter = (x: ArrayLike<number>, b: readonly number[], a: readonly number[]): Float64Array => {
  const y = new Float64Array(x.length);
  // The filter's memory: what the samples so far contribute to the next outputs.
  const left = new Float64Array(b.length);
  for (let i = 0; i < x.length; i += 1) {
    const input = x[i]!;
    const output = b[0]! * input + left[0]!;
    for (let k = 1; k < b.length; k += 1) left[k - 1] = b[k]! * input - a[k]! * output + left[k]!;
    y[i] = output;
  }
  return y;
};

export const getTukeyWindow = (samples: ArrayLike<number>, alpha = defaultAlpha): Float64Array => {
  const faded = new Float64Array(samples);
  const last = samples.length - 1;
  const edge = (alpha * last) / 2;
  for (let i = 0; i < edge; i += 1) {
    const weight = 0.5 * (1 + Math.cos(Math.PI * (i / edge - 1)));
    faded[i] = samples[i]! * weight;
    faded[last - i] = samples[last - i]! * weight;
  }
  return faded;
};

export const cumtrapz = (y: ArrayLike<number>, dx: number): Float64Array => {
  const sums = new Float64Array(Math.max(1, y.length));
  for (let i = 1; i < y.length; i += 1) sums[i] = sums[i - 1]! + ((y[i]! + y[i - 1]!) * dx) / 2;
  return sums;
};

/** Drops a part at both ends, which the fading has distorted. */
export const integrate = (samples: ArrayLike<number>, dt: number, alpha = defaultAlpha): Float64Array => {
  const sums = cumtrapz(getTukeyWindow(getMeanSubtractedData(samples)), dt);
  const kept = sums.subarray(Math.round(sums.length * alpha), Math.round(sums.length * (1 - alpha)));
  return getMeanSubtractedData(kept);
};
