// Labels and steps of time axes. Dates are those of the phone's own time zone.
import { formatDate } from '@/core/utils/formatDate';
import { shortDate } from '@/core/utils/shortDate';

interface AxisLabel {
  value: number;
  axis: { min?: unknown; max?: unknown };
}

const dayMs = 86_400_000;
const finestClockSpanMs = 10_000;

/** The shorter the stretch on screen, the finer the time. */
export const timeAxisFormatter = ({ value, axis }: AxisLabel): string => {
  const date = new Date(value);
  const span = (Number(axis.max) || 0) - (Number(axis.min) || 0);
  if (span > dayMs) return shortDate(date);
  const clock = date.toLocaleTimeString();
  return span > finestClockSpanMs ? clock : `${clock}-${value % 1000}`;
};

/** Date above time, as markup. */
export const timeAxisFormatterDateTime = ({ value }: Pick<AxisLabel, 'value'>, unit: 'ms' | 'us' = 'ms'): string => {
  const date = new Date(unit === 'us' ? value / 1000 : value);
  return [
    '<div style="display: flex; flex-direction: column; align-items: center;">',
    `<div style="margin-bottom: -0.5em;">${shortDate(date)}</div>`,
    `<div>${date.toLocaleTimeString()}</div>`,
    '</div>',
  ].join('\n');
};

export const usTimeAxisFormatterDateTime = (label: Pick<AxisLabel, 'value'>): string =>
  timeAxisFormatterDateTime(label, 'us');

/** Ends with a blank, which keeps neighbouring labels apart. */
export const usTimeAxisNavigatorFormatter = ({ value }: Pick<AxisLabel, 'value'>): string =>
  formatDate(Math.ceil(value / 1_000_000) * 1000, 'D MMM YY | HH:mm:ss ');

const steps = [
  [100, 2],
  [1000, 20],
  [5000, 200],
  [7000, 1000],
  [10_000, 2000],
] as const;

/** How many points lie between two ticks. */
export const getTickInterval = (points?: readonly unknown[]): number =>
  steps.find(([below]) => points && points.length < below)?.[1] ?? 6000;
