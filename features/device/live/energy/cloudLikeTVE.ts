// The total vibration energy as the cloud computes it from the same recordings.
import { getMeanSubtractedData } from '@/core/signal/spectrum';
import { designButterworthBandPass } from './butterworth';
import { integrate, lFilter } from './series';

const gConst = 9.80665;
const m2Inches = 39.3701;
export const g2Inches = gConst * m2Inches;
const filterOrder = 4;
/**
 * The upper edge when the profile names none, as a share of the sampling rate. The filter must stay below half of that
 * rate.
 */
const widestBand = 0.99 / 2;
/** An axis whose acceleration is centred this far from zero was measured wrongly. */
const badDataGThresh = 2;

export interface TVEEvent {
  event_type: 'tve';
  f_min: number;
  f_max: number;
  sampling_frequency: number;
  /** One list of accelerations in g for each axis. */
  tve_data: readonly ArrayLike<number>[];
}

type Three = readonly [number, number, number];

export interface TVEOutputRecord {
  /** Velocity, inches a second. */
  peak_amplitude: number;
  /** Acceleration in g, velocity in inches a second, displacement in thousandths of an inch. */
  peak_amplitudes: Three;
  peak_frequencies: Three;
}

const axes = [0, 1, 2] as const;

const isCentred = (samples: Float64Array): boolean => {
  let [lowest, highest] = [Infinity, -Infinity];
  for (let at = 0; at < samples.length; at += 1) {
    const value = samples[at]!;
    if (value < lowest) lowest = value;
    if (value > highest) highest = value;
  }
  return Math.abs((highest + lowest) / 2) < badDataGThresh;
};

/** The peak of a sine of equal power. */
const peakOf = (samples: Float64Array): number => {
  let squares = 0;
  for (let at = 0; at < samples.length; at += 1) squares += samples[at]! * samples[at]!;
  return Math.SQRT2 * Math.sqrt(squares / samples.length);
};

export const calculateCloudLikeTVE = (event: TVEEvent): TVEOutputRecord[] => {
  const { f_min, f_max, sampling_frequency: rate, tve_data } = event;
  if (tve_data.length < axes.length) throw new Error('The energy needs the recordings of three axes');
  const highest = f_max || rate * widestBand;
  const lowest = f_min || highest / 100;
  if (lowest > highest) throw new Error('fMin cannot be greater than fMax');
  const filter = designButterworthBandPass(filterOrder, [lowest, highest], rate);
  if (!filter) throw new Error('Butterworth IIR Filter is null, cannot proceed to TVE calculations');
  const filtered = (samples: Float64Array, scale = 1) =>
    lFilter(
      samples,
      filter.b.map(coefficient => coefficient * scale),
      filter.a,
    );

  const accelerations = tve_data.map(samples => filtered(getMeanSubtractedData(samples)));
  const velocities = accelerations.map(samples => filtered(integrate(samples, 1 / rate), g2Inches));
  const displacements = velocities.map(samples => filtered(integrate(samples, 1 / rate), 1000));
  const goodAxes = accelerations.map(isCentred);
  // The total of the three axes first, then each of them.
  const peaks = [accelerations, velocities, displacements].map(series => {
    const ofAxes = axes.map(axis => (goodAxes[axis] ? peakOf(series[axis]!) : 0));
    return [Math.hypot(...ofAxes), ...ofAxes];
  });
  const middle = (f_min + f_max) / 2;
  return [0, ...axes.map(axis => axis + 1)].map(place => {
    const peak_amplitudes = peaks.map(quantity => quantity[place]!) as unknown as Three;
    return { peak_amplitude: peak_amplitudes[1], peak_amplitudes, peak_frequencies: [middle, middle, middle] };
  });
};
