// Readings of a datapoint as the device service and the live topics give them.
import { isRecord } from '@/core/utils/records';
import { toMs } from '../format/time';

export interface Reading {
  timeMs: number;
  value: unknown;
  /** Where the spectrum peaks whose height is the value. */
  peakHz?: unknown;
}

const isTime = (value: unknown): value is number | string =>
  value !== null && value !== '' && Number.isFinite(Number(value)) && Number(value) > 1e9;

/** A pair of time and value, or a triple whose last part describes a spectrum by its peak. */
const readReading = (item: unknown): Reading | null => {
  if (Array.isArray(item)) {
    const peak = isRecord(item[2]) ? item[2] : undefined;
    const [time, value] = peak ? [item[1], peak.peak_amplitude] : [item[0], item[1]];
    return isTime(time) ? { timeMs: toMs(Number(time)), value, peakHz: peak?.frequency_at_peak_amp } : null;
  }
  if (!isRecord(item)) return null;
  const time = item.ts ?? item.time ?? item.timestamp;
  const value = item.value ?? item.peak_amplitude;
  return isTime(time) ? { timeMs: toMs(Number(time)), value, peakHz: item.frequency_at_peak_amp } : null;
};

/** One reading or a list of them, oldest first. */
export const readReadings = (data: unknown): Reading[] => {
  const single = readReading(data);
  if (single) return [single];
  const readings = (Array.isArray(data) ? data : []).map(readReading).filter(reading => reading !== null);
  return readings.sort((one, other) => one.timeMs - other.timeMs);
};
