// Bars, columns, lines, areas and points over one x axis.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import type { RawDataSeries } from '../queries/rawData/types';
import type { AnalyticsResult } from './analyticsResult';
import { chartFrame, lineFrame } from './frame';
import { deepMerge } from './merge';
import { rawDataCartesianParser } from './rawSeries';
import { analyticsCartesianParser } from './series';
import { gridLineWidth } from './seriesAxes';
import type { ChartSettings } from './types';

/**
 * One entry of the table below: the bottom layer of options, and the series type handed to the
 * parsers.
 */
interface CartesianKind {
  defaultSettings: ChartOptions;
  /** How the charting component calls its series. */
  type_name: string;
}

const labels = { autoRotation: false };
/**
 * The spreads are shallow, so `line` and `Cartesian` share the nested objects in here. Changing
 * one of them in place would change both kinds.
 */
const unmarkedLines = { ...lineFrame, plotOptions: { series: { marker: { enabled: false } } }, series: [] };

/**
 * The navigator is spread again to keep its other switches while its x axis is replaced. Without
 * that spread, `enabled` and `adaptToUpdatedData` would be lost.
 */
const barFrame = (type: string): ChartOptions => ({
  ...chartFrame,
  navigator: { ...chartFrame.navigator, xAxis: { type: 'linear' } },
  xAxis: { type: 'linear', crosshair: true, labels, minRange: 1 },
  yAxis: { title: {} },
  tooltip: { valueDecimals: 2 },
  series: [{ type }],
});

/**
 * The keys are the chart types of widgets, and `builderFor` looks here first. A key added here
 * therefore wins over one of the same name in its own table. Key and series type may differ:
 * "scatter_plot" makes series of type "scatter".
 */
export const defaultCartesianChartSettingsAndTypeMap: Readonly<Record<string, CartesianKind>> = {
  bar: { type_name: 'bar', defaultSettings: barFrame('bar') },
  column: { type_name: 'column', defaultSettings: barFrame('column') },
  line: {
    type_name: 'line',
    defaultSettings: { ...unmarkedLines, xAxis: { type: 'linear', crosshair: true, labels } },
  },
  Cartesian: {
    type_name: 'line',
    defaultSettings: { ...unmarkedLines, xAxis: { type: 'linear', minRange: 1, labels } },
  },
  area: {
    type_name: 'area',
    defaultSettings: { ...chartFrame, xAxis: { type: 'linear', crosshair: true, labels, minRange: 1 } },
  },
  scatter_plot: {
    type_name: 'scatter',
    defaultSettings: {
      ...chartFrame,
      xAxis: { type: 'linear', labels, minRange: 1 },
      yAxis: { title: {}, height: '75%' },
      series: [{ type: 'scatter' }],
    },
  },
};

/** Angles and depth of a 3-D chart. 0 counts as not set, since `enabled` is what makes a chart flat. */
const depthOf = ({ enabled, alpha, depth, beta }: NonNullable<ChartSettings['options3d']> = {}) => ({
  enabled,
  alpha: alpha || 10,
  depth: depth || 20,
  beta: beta || 40,
  axisLabelPosition: 'auto',
});

/**
 * The layer of the user's choices, merged over the parsed data. Its crosshair is either an object
 * or false, so the `crosshair: true` of a frame lasts only until this layer is merged.
 */
const chosenLook = (settings: ChartSettings, typeName: string, widgetType?: string): ChartOptions => {
  const { crosshair, labelDirection } = settings;
  const dataLabels = { enabled: false, rotation: labelDirection };
  return {
    accessibility: { enabled: false },
    widgetType,
    chart: { options3d: depthOf(settings.options3d) },
    plotOptions: {
      series: { marker: { enabled: settings.marker }, ...(typeName === 'column' && { dataLabels }) },
    },
    xAxis: {
      title: { text: settings.xAxisTitle },
      gridLineWidth: gridLineWidth(settings.grid),
      crosshair: crosshair?.enable ? { width: 3, color: crosshair.color?.hex } : false,
    },
  };
};

/**
 * Merges from general to particular: the frame of the kind, the parsed data, the user's choices,
 * and last the chart type. Later layers win, so their order matters.
 */
export const getCartesianTypeChartSettings = (
  settings: ChartSettings,
  chartType: string,
  result: unknown,
  widgetType?: string,
): ChartOptions => {
  // An unknown type throws. Through `chartOptionsFor` that does not happen, as `builderFor` comes
  // here just for keys the table has.
  const kind = defaultCartesianChartSettingsAndTypeMap[chartType];
  if (!kind) throw new Error(`No chart of this type: ${chartType}`);
  // The widget type alone tells which shape the result has. The casts check nothing at run time,
  // so a result of the other shape reaches the wrong parser.
  const parsed =
    widgetType === 'raw_data'
      ? rawDataCartesianParser(result as readonly RawDataSeries[], kind.type_name, settings)
      : analyticsCartesianParser(result as AnalyticsResult, kind.type_name, settings);
  return deepMerge(kind.defaultSettings, parsed, chosenLook(settings, kind.type_name, widgetType), {
    chart: { type: chartType },
    // From so many points on the component draws faster and plainer.
    ...(chartType === 'line' && { plotOptions: { series: { boostThreshold: 5000 } } }),
  });
};
