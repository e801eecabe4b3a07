import type { ChartSettings } from '../chartOptions/types';

export const ChartType = {
  NONE: 'none',
  LINE: 'line',
  AREA: 'area',
  BAR: 'bar',
  COLUMN: 'column',
  PIE: 'pie',
  NUMBER: 'number',
  TABLE: 'table',
  SCATTER_PLOT: 'scatter_plot',
  GAUGE: 'gauge',
  SOLID_GAUGE: 'solidgauge',
  STACK_LINE: 'stack-line',
  CARTESIAN: 'Cartesian',
  BATTERY: 'battery-indicator',
  DONUT: 'donut',
  WATERFALL: 'waterfall',
  BATTERY_STATUS: 'battery_status',
} as const;

export const DashboardItemType = {
  ANALYTICS: 'analytics',
  RAW_DATA: 'raw_data',
  BATTERY_STATUS: 'battery_status',
  WATERFALL: 'waterfall_chart',
  MAP_CHART: 'map_chart',
  PLANT_HEALTH: 'pm_plant_health',
  PLANT_HEALTH_TRENDS: 'pm_plant_health_trends',
  ASSET_SEVERITY_AGE: 'pm_asset_severity_age',
} as const;

/** What a widget asks for and how it is drawn. */
export interface QueryMap {
  query?: unknown;
  chartType?: string;
  chartSettings?: ChartSettings;
  chartTitle?: string;
  widgetType?: string;
}
