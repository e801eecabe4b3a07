// Numbers, tables and battery levels, which the page draws by itself.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { type AnalyticsResult, isCount } from './analyticsResult';
import type { ChartSettings } from './types';

export const getNumberChartSettings = (result: AnalyticsResult, settings: ChartSettings): ChartOptions => {
  const totals = result.totalRow() ?? {};
  // Null says that there is nothing to measure, as in an answer without rows.
  const valueOf = (key: string) => totals[key] ?? (isCount(key) ? 0 : null);
  return {
    chart: { type: 'number' },
    props: { backgroundColor: settings.backgroundColor, color: settings.color },
    chartSettings: settings,
    seriesNamesMap: result.seriesNames().map(({ key }) => valueOf(key)),
  };
};

export const getTableSettings = (result: AnalyticsResult, settings: ChartSettings): ChartOptions => ({
  chart: { type: 'table' },
  tableColumns: result.tableColumns(),
  tablePivot: result.tablePivot(),
  chartSettings: settings,
});

export const getBatteryChartSettings = (result: AnalyticsResult, settings: ChartSettings): ChartOptions => {
  const value = result.series()[0]?.series[0]?.value ?? undefined;
  const level = value === undefined ? undefined : Math.min(1, Math.max(0, value));
  return { chart: { type: 'battery', level, chartSettings: settings, size: { width: 400, height: 400 } } };
};
