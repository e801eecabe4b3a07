// Labels of time axes. Charts count in epoch microseconds.
import { formatDate } from './formatDate';
import { shortDate } from './shortDate';

interface AxisLabel {
  value: number;
  axis: { min: number; max: number };
}

const dayUs = 86_400_000_000;
const finestClockSpanUs = 10_000;

export const xAxisFormatter = ({ value, axis }: AxisLabel): string => {
  const date = new Date(value / 1000);
  const span = axis.max - axis.min;
  if (span > dayUs) return shortDate(date);
  const clock = date.toLocaleTimeString();
  return span > finestClockSpanUs ? clock : `${clock}-${value % 1000}`;
};

/** Ends with a blank, which keeps neighbouring labels apart. */
export const chartXAxisTimeOnlyFormatter = ({ value }: Pick<AxisLabel, 'value'>): string =>
  formatDate(Math.ceil(value / 1_000_000) * 1000, 'HH:mm:ss ');
