// Gathers readings into steps of time.
import { byTime } from '../../chartOptions/rawSeries';
import type { Aggregation, TimedValue } from './types';

export const AggregationFunction = {
  None: 'None',
  Sum: 'Sum',
  Average: 'Average',
  Min: 'Min',
  Max: 'Max',
  RMS: 'RMS',
  Count: 'Count',
} as const;

export const AggregationSpanType = { Minutes: 'Minutes', Hours: 'Hours', Days: 'Days' } as const;

/**
 * Lengths in microseconds, the unit of the readings' times.
 */
const spansUs: Partial<Record<string, number>> = { Minutes: 60_000_000, Hours: 3_600_000_000, Days: 86_400_000_000 };

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);
/**
 * Without a starting value `reduce` throws on an empty list. That can't happen here, as a step is
 * opened only for a reading that goes into it.
 */
const lowest = (values: readonly number[]) => values.reduce((low, value) => Math.min(low, value));
const highest = (values: readonly number[]) => values.reduce((high, value) => Math.max(high, value));

const functions: Partial<Record<string, (values: readonly number[]) => number>> = {
  Sum: sum,
  Average: values => sum(values) / values.length,
  Min: lowest,
  Max: highest,
  RMS: values => Math.sqrt(sum(values.map(value => value * value)) / values.length),
  Count: values => values.length,
};

export const getTimeDifferenceSpan = (duration: number, span: string): number => {
  const length = spansUs[span];
  if (!length) throw new Error('Invalid span type');
  return duration * length;
};

/**
 * Combines the readings of each step of time into one. A step begins with the first reading after the previous step,
 * not at a full hour or day.
 */
export const aggregateData = (
  readings: readonly TimedValue[],
  type: string = AggregationFunction.None,
  duration = 1,
  span: string = AggregationSpanType.Hours,
): readonly TimedValue[] => {
  // Readings without a function go back as they are, neither sorted nor freed of null. An empty
  // list returns before type and span are checked.
  if (type === AggregationFunction.None || readings.length === 0) return readings;
  const aggregate = functions[type];
  if (!aggregate) throw new Error('Invalid aggregation function');
  const length = getTimeDifferenceSpan(duration, span);
  const steps: { start: number; values: number[] }[] = [];
  let values: number[] = [];
  // Lower than any time, so the first reading with a value opens the first step.
  let end = -Infinity;
  for (const [time, value] of byTime(readings)) {
    // What is missing is no 0, which would pull an average down.
    if (value === null) continue;
    const start = Number(time);
    // The end still belongs to the step: with hours from minute 0, minute 60 stays in it and
    // minute 61 opens the next.
    if (start > end) {
      values = [];
      // The step and `values` share one array, so what is pushed below lands in the latest step.
      steps.push({ start, values });
      end = start + length;
    }
    // Values may arrive as texts, which `+` would join instead of adding.
    values.push(Number(value));
  }
  return steps.map(({ start, values }) => [start, aggregate(values)]);
};

/**
 * A datapoint without an aggregation falls back to "None" and keeps its readings unchanged.
 */
export const handleDataAggregation = (
  readings: readonly TimedValue[],
  { type, duration, span }: Aggregation = {},
): readonly TimedValue[] => aggregateData(readings, type, duration, span);
