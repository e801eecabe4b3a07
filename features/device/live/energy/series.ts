// Filters and integrals over the samples of one axis.
import { getMeanSubtractedData } from '@/core/signal/spectrum';

/** The part of a recording that is faded in and out, and the part that an integral loses at its ends. */
export const defaultAlpha = 0.05;

export const lFilter = (x: ArrayLike<number>, b: readonly number[], a: readonly number[]): number[] => {
  const y = new Float64Array(x.length);
  for (let i = 0; i < x.length; i += 1) {
    let sum = 0;
    for (let k = Math.min(b.length - 1, i); k >= 0; k -= 1) sum += b[k]! * x[i - k]!;
    for (let k = Math.min(a.length - 1, i); k >= 1; k -= 1) sum -= a[k]! * y[i - k]!;
    y[i] = sum;
  }
  return Array.from(y);
};

export const getTukeyWindow = (samples: readonly number[], alpha = defaultAlpha): number[] => {
  const last = samples.length - 1;
  const edge = (alpha * last) / 2;
  return samples.map((sample, i) => {
    if (i < edge) return sample * 0.5 * (1 + Math.cos(Math.PI * (i / edge - 1)));
    if (i <= last - edge) return sample;
    return sample * 0.5 * (1 + Math.cos(Math.PI * (i / edge - 2 / alpha + 1)));
  });
};

export const cumtrapz = (y: readonly number[], dx: number): number[] => {
  let sum = 0;
  return y.length === 0 ? [0] : y.map((value, i) => (sum += i === 0 ? 0 : ((value + y[i - 1]!) * dx) / 2));
};

/** Shorter at both ends, where the fading bends it. */
export const integrate = (samples: readonly number[], dt: number, alpha = defaultAlpha): number[] => {
  const sums = cumtrapz(getTukeyWindow(getMeanSubtractedData(samples)), dt);
  const kept = sums.slice(Math.round(sums.length * alpha), Math.round(sums.length * (1 - alpha)));
  return getMeanSubtractedData(kept);
};
