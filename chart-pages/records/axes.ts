import type { AxisRecord, ChartOptions } from '@/components/webview/contracts/chartOptions';

// The built-in check doesn't know lists that can't be changed.
const isList = (axis: AxisRecord | readonly AxisRecord[]): axis is readonly AxisRecord[] => Array.isArray(axis);

export const axesOf = (axis: ChartOptions['yAxis']): readonly AxisRecord[] =>
  axis === undefined ? [] : isList(axis) ? axis : [axis];

export const titleOf = ({ title }: AxisRecord): string => (typeof title === 'string' ? title : title?.text) ?? '';
