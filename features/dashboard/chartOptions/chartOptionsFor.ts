// Picks the builder for a widget's kind of chart and keeps its failures inside the widget.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { BatteryWidgetQuery } from '../queries/battery';
import type { WaterfallWidgetResult } from '../queries/waterfall/types';
import { withoutNulls } from '../storedQuery';
import type { QueryMap } from '../widgets/types';
import type { AnalyticsResult } from './analyticsResult';
import { defaultCartesianChartSettingsAndTypeMap, getCartesianTypeChartSettings } from './cartesian';
import { getBatteryStatusSettings, getMapChartWidgetSettings, getWaterfallWidgetSettings } from './fleet';
import { getGaugeSettings, getSolidGaugeSettings } from './gauges';
import { getBatteryChartSettings, getNumberChartSettings, getTableSettings } from './plain';
import { getPlantHealthChartSettings, getPlantHealthTrendSettings, type HealthTrendRow } from './plantHealth';
import { getAssetSeverityAgeTableSettings } from './severityAge';
import { getDonutChartSettings, getPieChartSettings } from './slices';
import { getStackLineSettings } from './stackLine';
import type { ChartSettings } from './types';

/**
 * What a widget brings along: its stored fields, the result of its query and the user's right to
 * change devices.
 */
interface Build extends QueryMap {
  /**
   * The shape depends on the chart type, and each builder states the one it expects.
   */
  resultSet: unknown;
  canUpdateDevice: boolean;
}

/**
 * With `never` as its parameter, each entry below may declare a result type of its own. The price
 * is that the compiler cannot tell whether a chart type really gets that result.
 */
type Builder = (result: never, settings: ChartSettings, build: Build) => ChartOptions;

/**
 * Each entry passes on just what its function takes. Types that share one x axis are not listed,
 * as `builderFor` finds them in the cartesian table.
 */
const builders: Readonly<Record<string, Builder>> = {
  pie: (result: AnalyticsResult, settings) => getPieChartSettings(result, settings),
  solidgauge: (result: AnalyticsResult, settings) => getSolidGaugeSettings(result, settings),
  gauge: (result: AnalyticsResult, settings) => getGaugeSettings(result, settings),
  number: (result: AnalyticsResult, settings) => getNumberChartSettings(result, settings),
  table: (result: AnalyticsResult, settings) => getTableSettings(result, settings),
  'stack-line': (result, settings, { widgetType }) => getStackLineSettings(result, settings, widgetType),
  'battery-indicator': (result: AnalyticsResult, settings) => getBatteryChartSettings(result, settings),
  donut: (result: AnalyticsResult, settings) => getDonutChartSettings(result, settings),
  // The query goes along because the text for an empty list names the number of days it looked
  // ahead.
  battery_status: (result, _settings, { query, canUpdateDevice }) =>
    getBatteryStatusSettings(result, query as BatteryWidgetQuery | undefined, canUpdateDevice),
  waterfall: (result: WaterfallWidgetResult) => getWaterfallWidgetSettings(result),
  map: (result, settings) => getMapChartWidgetSettings(result, settings),
  pm_plant_health: (result: Record<string, number>, settings) => getPlantHealthChartSettings(result, settings),
  pm_plant_health_trends: (result: HealthTrendRow[], settings) => getPlantHealthTrendSettings(result, settings),
  pm_asset_severity_age: (result: Record<string, unknown>[], settings) =>
    getAssetSeverityAgeTableSettings(result, settings),
};

/**
 * Own keys alone count. With a plain lookup, a chart type such as "constructor" would find a
 * function inherited from Object and call it as a builder.
 */
const builderFor = (chartType = ''): Builder | undefined => {
  if (Object.hasOwn(defaultCartesianChartSettingsAndTypeMap, chartType))
    return (result, settings, { widgetType }) => getCartesianTypeChartSettings(settings, chartType, result, widgetType);
  return Object.hasOwn(builders, chartType) ? builders[chartType] : undefined;
};

/**
 * Gives options in every case. An unknown type gets an error text without a report; a builder that
 * throws is reported and gets another text.
 */
const buildSafely = (build: Build): ChartOptions => {
  const { chartType, chartTitle, widgetType, chartSettings, resultSet } = build;
  const builder = builderFor(chartType);
  if (!builder) return { error: 'Chart unavailable at the moment' };
  try {
    // Nulls are dropped first, so builders can treat a cleared setting as one that was never set.
    // Defaults of parameters and destructuring apply to undefined but not to null.
    return builder(resultSet as never, withoutNulls(chartSettings ?? {}) as ChartSettings, build);
  } catch (error) {
    const place = `chartTitle = ${chartTitle} | chartType = ${chartType} | widgetType = ${widgetType}`;
    VTBugsnag.notify(`Error in ChartSettingsGetter: ${String(error)} | ${place}`, error);
    return { error: 'Error in parsing chart data' };
  }
};

/**
 * Null, an empty list and an empty object are empty. An analytics result without rows is not,
 * since it still has its methods as keys.
 */
const isEmpty = (result: unknown) => !result || (typeof result === 'object' && Object.keys(result).length === 0);

/** Nothing for an empty result. An answer of the analytics service without rows makes a chart that says so. */
export const chartOptionsFor = (build: Build): ChartOptions | undefined => {
  // An empty battery list is good news that the widget has to show, so it goes on to its builder.
  if (isEmpty(build.resultSet) && build.chartType !== 'battery_status') return undefined;
  return { ...buildSafely(build), chartTitle: build.chartTitle };
};
