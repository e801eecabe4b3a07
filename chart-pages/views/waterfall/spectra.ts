// Spectra as the drawing wants them: plain number arrays in the unit that the axis shows.
import { shownFrequencyUnit } from '@/core/signal/units';
import { isRecord } from '@/core/utils/records';

export interface Range {
  min: number;
  max: number;
}

export interface Spectrum {
  xs: Float32Array;
  ys: Float32Array;
  event: Record<string, unknown>;
}

export type FrequencyUnit = 'Hz' | 'CPM' | 'Orders';

interface WaterfallData {
  plotDataArray?: readonly unknown[];
  eventArray?: readonly unknown[];
}

export const toUnit = (value: unknown): FrequencyUnit => (value === 'CPM' || value === 'Orders' ? value : 'Hz');

/** All lines share one axis. If the speed of a single event isn't known, it is in Hz for all. */
export const sharedUnit = (unit: FrequencyUnit, { eventArray = [] }: WaterfallData): FrequencyUnit => {
  const isKnown = (event: unknown) => isRecord(event) && Number(event.event_speed_hz) > 0;
  return eventArray.length > 0 && eventArray.every(isKnown) ? unit : shownFrequencyUnit(unit, null);
};

const unitFactor = (unit: FrequencyUnit, speedHz: unknown): number => {
  if (unit === 'Hz') return 1;
  if (unit === 'CPM') return 60;
  return 1 / (Number(speedHz) || 1);
};

/**
 * Finds the event of a spectrum. Each event has the same number of spectra. If the numbers don't fit, the data of some
 * events are missing: then only the speed of a neighbouring event is used, and never its date.
 */
const eventOf = (index: number, spectra: number, events: readonly unknown[]): Record<string, unknown> => {
  const perEvent = spectra / events.length;
  const fits = Number.isInteger(perEvent);
  const found = events[fits ? Math.floor(index / perEvent) : Math.min(index, events.length - 1)];
  if (!isRecord(found)) return {};
  return fits ? found : { event_speed_hz: found.event_speed_hz };
};

export const readSpectra = ({ plotDataArray = [], eventArray = [] }: WaterfallData, unit: FrequencyUnit): Spectrum[] =>
  plotDataArray.flatMap((data, index) => {
    const event = eventOf(index, plotDataArray.length, eventArray);
    const factor = unitFactor(unit, event.event_speed_hz);
    if (!Array.isArray(data) || data.length === 0) return [];
    const xs = new Float32Array(data.length);
    const ys = new Float32Array(data.length);
    data.forEach((point: [number, number], place) => {
      xs[place] = point[0] * factor;
      ys[place] = point[1];
    });
    return [{ xs, ys, event }];
  });

export const limitsOf = (spectra: readonly Spectrum[], axis: 'xs' | 'ys'): Range | null => {
  let min = axis === 'ys' ? 0 : Infinity;
  let max = -Infinity;
  for (const spectrum of spectra) {
    for (const value of spectrum[axis]) {
      if (value < min) min = value;
      if (value > max) max = value;
    }
  }
  return max >= min ? { min, max: max > min ? max : min + 1 } : null;
};

/** The same outline from far fewer points, for while a slider is dragged. */
export const pruned = ({ xs, ys, event }: Spectrum, columns = 700): Spectrum => {
  const step = Math.ceil(xs.length / columns);
  if (step < 2) return { xs, ys, event };
  const count = Math.ceil(xs.length / step);
  const result: Spectrum = { xs: new Float32Array(count), ys: new Float32Array(count), event };
  for (let column = 0; column < count; column += 1) {
    let top = column * step;
    for (let place = top + 1; place < Math.min(top + step, xs.length); place += 1)
      if (ys[place]! > ys[top]!) top = place;
    result.xs[column] = xs[top]!;
    result.ys[column] = ys[top]!;
  }
  return result;
};
