// Small line charts one below the other, which share one stretch of time.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { timeOfText } from '@/core/utils/shortDate';
import type { RawDataSeries } from '../queries/rawData/types';
import { type AnalyticsResult, groupedByTime } from './analyticsResult';
import { chartFrame } from './frame';
import { deepMerge } from './merge';
import { commonChartStyle, commonChartTitleStyle, getXAxisColorConfig } from './presets';
import { byTime, readingName, unitOf } from './rawSeries';
import { measureTitle } from './seriesNames';
import type { ChartSettings } from './types';

type Pairs = readonly (readonly [number | string, unknown])[];

interface SubChart {
  options: ChartOptions;
  points: Pairs;
}

const wholeHeight = 400;

export const multilineChartConfig = (count = 1, title?: string): ChartOptions => ({
  ...chartFrame,
  navigator: undefined,
  legend: { enabled: false },
  chart: {
    ...chartFrame.chart,
    height: count === 1 ? null : Math.round(wholeHeight / count),
    style: commonChartStyle,
  },
  title: { text: title, style: commonChartTitleStyle },
  tooltip: {
    animation: false,
    shadow: false,
    borderWidth: 0,
    backgroundColor: 'rgba(255,255,255,0.8)',
    hideDelay: 200,
  },
  xAxis: { ...getXAxisColorConfig(false), type: 'linear', crosshair: true, labels: { autoRotation: [0] }, minRange: 1 },
  series: [],
});

/** The page writes the labels of the time axis by itself. */
export const createAnalyticsStackchartSeries = (name: string, data: Pairs, count: number): ChartOptions => ({
  ...multilineChartConfig(count, name),
  series: [{ name, type: 'line', data }],
});

/** `datapointUnit` tells the page that these times are microseconds. */
export const createRawDataStackchartSeries = (
  name: string,
  data: Pairs,
  count: number,
  entry: RawDataSeries,
): ChartOptions =>
  deepMerge(multilineChartConfig(count, name), {
    yAxis: [{ title: unitOf(entry) }],
    tooltip: { datapointUnit: entry.datapoint?.unit ?? '' },
    series: [{ name, type: 'line', data }],
  });

/**
 * One line for each group. JavaScript lists numeric field names first, in rising order, then all others as they came.
 */
const groupsOf = (result: AnalyticsResult): [string, Pairs][] => {
  const groups: Record<string, [number, number | null][]> = {};
  for (const { xValues, yValuesArray } of groupedByTime(result)) {
    const points = (groups[String(xValues[0])] ??= []);
    const value = yValuesArray.at(-1)?.[1] ?? null;
    points.push([timeOfText(String(xValues.at(-1))), value === null ? null : Number(value)]);
  }
  return Object.entries(groups).map(([key, points]) => [key, points.sort(([a], [b]) => a - b)]);
};

const analyticsCharts = (result: AnalyticsResult): SubChart[] => {
  const groups = groupsOf(result);
  const last = result.series().at(-1);
  const title = last && measureTitle(result, last);
  return groups.map(([key, points]) => ({
    points,
    options: { ...createAnalyticsStackchartSeries(key, points, groups.length), yAxis: [{ title }] },
  }));
};

const rawCharts = (entries: readonly (RawDataSeries | undefined)[]): SubChart[] =>
  entries.flatMap(entry => {
    if (!entry) return [];
    const points = byTime(entry.data);
    const name = readingName(entry, '-');
    return [{ points, options: createRawDataStackchartSeries(name, points, entries.length, entry) }];
  });

const chartsOf = (result: unknown, widgetType?: string): SubChart[] => {
  if (widgetType === 'analytics') return analyticsCharts(result as AnalyticsResult);
  return widgetType === 'raw_data' ? rawCharts(result as readonly RawDataSeries[]) : [];
};

export const getStackLineSettings = (
  result: unknown,
  { chartHeight }: ChartSettings,
  widgetType?: string,
): ChartOptions => {
  const charts = chartsOf(result, widgetType).filter(({ points }) => points.length > 0);
  const min = Math.min(...charts.map(({ points }) => Number(points[0]?.[0])));
  const max = Math.max(...charts.map(({ points }) => Number(points.at(-1)?.[0])));
  const shared = { chart: { height: chartHeight || undefined }, xAxis: { min, max } };
  return {
    chart: { type: 'stack_line' },
    stack_line_settings_array: charts.map(({ options }) => deepMerge(options, shared)),
  };
};
