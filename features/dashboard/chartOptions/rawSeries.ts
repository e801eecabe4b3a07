// Turns readings of sensors into series and axes. Their times stay microseconds.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import type { RawDataSeries } from '../queries/rawData/types';
import { getXAxisColorConfig } from './presets';
import type { ChartSettings } from './types';

type Readings = RawDataSeries['data'];

const isRising = (data: Readings) =>
  data.every(([time], place) => place === 0 || Number(data[place - 1]![0]) <= Number(time));

/** The service lists the newest first: turning the list round is cheaper than sorting thousands of readings. */
export const byTime = (data: Readings): Readings => {
  if (isRising(data)) return data;
  const turned = data.toReversed();
  return isRising(turned) ? turned : turned.sort(([a], [b]) => Number(a) - Number(b));
};

/** Most values are numbers already, and their pairs are kept. */
const asNumbers = (data: Readings) =>
  data.map(pair => (typeof pair[1] === 'string' ? ([pair[0], Number(pair[1])] as const) : pair));

export const unitOf = ({ datapoint }: RawDataSeries): string => datapoint?.unit || 'value';

/** Sensors may leave the plant while a widget still asks for them. */
export const readingName = ({ device, datapoint }: RawDataSeries, between: string): string =>
  [device?.name ?? 'Unknown sensor', datapoint?.dp_name].filter(Boolean).join(between);

/** Readings in one unit are compared with each other, so they share a scale: the first one's. */
const scaleOf = ({ datapoint }: RawDataSeries) => datapoint?.unit || `value of ${datapoint?.dp_name}`;

export const rawDataCartesianParser = (
  entries: readonly RawDataSeries[] | undefined,
  type: string,
  { singleYAxis }: ChartSettings,
): ChartOptions => ({
  xAxis: { type: 'datetime', tickPixelInterval: 120, labels: { autoRotation: false }, ...getXAxisColorConfig(true) },
  tooltip: {},
  series: (entries ?? []).map(entry => ({
    type,
    data: asNumbers(byTime(entry.data)),
    name: readingName(entry, ' - '),
    yAxis: singleYAxis ? 0 : (entries ?? []).findIndex(other => scaleOf(other) === scaleOf(entry)),
    custom: { datapoint: entry.datapoint },
  })),
  yAxis: (entries ?? []).map((entry, index) => ({ title: unitOf(entry), opposite: index > 0 })),
});
