// What a datapoint has reported. Nothing is stored: readings fall on fixed moments and are worked out when asked for.
import type { Device } from '../assets/records';
import type { Datapoint } from '../plant/datapoints';
import { peakFrequencyAt, valueAt } from './course';

/** A moment in microseconds with its value; vibration comes as a recording, described by its peak. */
export type Point = [timeUs: number, value: number | string] | [number, timeUs: number, Record<string, number>];

export type Period = { start?: number; end?: number; maxPoints: number };

const liveStepMs = 1000;
const storedStepMs = 900_000;

/** Undefined for a sensor that has never been heard of. */
const lastHeard = ({ provisioning_status, last_connected_ts }: Device): number | undefined => {
  if (provisioning_status === 'PROVISIONED') return Date.now();
  return last_connected_ts === null ? undefined : last_connected_ts * 1000;
};

/** The slowest rate is switched off in every profile. */
const isSilent = ({ odr }: Datapoint) => odr === 400;

export function pointAt(sensor: Device, datapoint: Datapoint, timeMs: number): Point {
  const value = valueAt(sensor, datapoint, timeMs);
  if (datapoint.sensor_type !== 'sns_accelerometer') return [timeMs * 1000, value];
  const peak = { peak_amplitude: Number(value), frequency_at_peak_amp: peakFrequencyAt(datapoint.dpid, timeMs) };
  return [0, timeMs * 1000, peak];
}

export const lastStep = (datapoint: Datapoint, timeMs: number): number => {
  const step = datapoint.is_live ? liveStepMs : storedStepMs;
  return Math.floor(timeMs / step) * step;
};

/** Newest first. `isThinned` spreads the points over the whole period instead of taking the newest. */
export function readingsOf(sensor: Device, datapoint: Datapoint, period: Period, isThinned = false): Point[] {
  const heard = lastHeard(sensor);
  if (heard === undefined || isSilent(datapoint)) return [];
  const { start = 0, end = Infinity, maxPoints } = period;
  const step = datapoint.is_live ? liveStepMs : storedStepMs;
  const last = Math.floor(Math.min(heard, end) / step);
  const first = Math.ceil(start / step);
  const stride = isThinned ? Math.max(1, Math.ceil((last - first + 1) / maxPoints)) : 1;
  const count = Math.min(maxPoints, Math.max(0, Math.floor((last - first) / stride) + 1));
  return Array.from({ length: count }, (_, index) => pointAt(sensor, datapoint, (last - index * stride) * step));
}
