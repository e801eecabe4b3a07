// Turns readings of sensors into series and axes. Their times stay microseconds.
import type { RawDataSeries } from '../queries/rawData/types';
import { getXAxisColorConfig } from './presets';
import type { ChartOptions, ChartSettings } from './types';

export const byTime = (data: RawDataSeries['data']) => data.toSorted(([a], [b]) => Number(a) - Number(b));

export const unitOf = ({ datapoint }: RawDataSeries): string => datapoint?.unit || 'value';

export const rawDataCartesianParser = (
  entries: readonly RawDataSeries[] | undefined,
  type: string,
  { singleYAxis }: ChartSettings,
): ChartOptions => ({
  xAxis: { type: 'datetime', tickPixelInterval: 120, labels: { autoRotation: false }, ...getXAxisColorConfig(true) },
  tooltip: {},
  series: (entries ?? []).map((entry, index) => ({
    type,
    data: byTime(entry.data).map(([time, value]) => [time, Number(value)]),
    name: `${entry.device?.name} - ${entry.datapoint?.dp_name}`,
    yAxis: singleYAxis ? 0 : index,
    custom: { datapoint: entry.datapoint },
  })),
  yAxis: (entries ?? []).map((entry, index) => ({ title: unitOf(entry), opposite: index > 0 })),
});
