// The state of the whole plant: batteries, health, alarms by place and age, spectra of events.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { Colors } from '@/components/theme/Colors';
import { settings as appSettings } from '@/core/config/settings';
import { severityTypeTextMap } from '@/core/records/alarm';
import { batteryThreshold, type BatteryWidgetQuery } from '../queries/battery';
import type { WaterfallWidgetResult } from '../queries/waterfall/types';
import { noData, quiet, resetZoomButton, zoomable } from './frame';
import { deepMerge } from './merge';
import { type ChartSettings, colourIn, type SeriesSetting } from './types';

export const getBatteryStatusSettings = (
  data: unknown,
  query: BatteryWidgetQuery | undefined,
  canUpdateDevice: boolean,
): ChartOptions => {
  const days = batteryThreshold(query);
  return {
    chart: { type: 'battery_status' },
    data,
    noDeviceMessage: `No devices needs battery replacement in next ${days} day${days > 1 ? 's' : ''}`,
    canUpdateDevice,
  };
};

const middleTitle = (text: string | undefined, fontWeight: string) => ({
  text,
  verticalAlign: 'middle',
  align: 'center',
  y: 0,
  style: { fontSize: '15px', fontWeight },
});

const defaultPlantHealthChartConfig = (): ChartOptions => ({
  ...quiet,
  ...noData,
  legend: { enabled: true, y: 0 },
  chart: {
    type: 'pie',
    animation: true,
    zooming: { type: 'x' },
    plotBorderWidth: 0,
    spacingLeft: 0,
    spacingRight: 0,
    spacingBottom: 5,
    marginBottom: 25,
    marginTop: 0,
    marginLeft: 0,
    marginRight: 0,
    resetZoomButton,
  },
  scrollbar: { liveRedraw: false },
  plotOptions: {
    pie: {
      shadow: false,
      allowPointSelect: true,
      size: '90%',
      cursor: 'pointer',
      innerSize: '45%',
      dataLabels: { enabled: true, distance: 10, style: { fontSize: '13px', fontWeight: 'regular' } },
    },
  },
});

const slice = (setting: SeriesSetting | undefined, severity: string, colour: string, count = 0) => ({
  name: setting?.label || severityTypeTextMap[severity],
  color: colourIn(setting?.color) ?? colour,
  y: count,
});

/** Moderate alarms have no slice. */
export const getPlantHealthChartSettings = (
  counts: Readonly<Record<string, number>>,
  settings: ChartSettings,
): ChartOptions => {
  const { critical, high, healthy, innerSize } = settings;
  const value = settings.dataLabelType === 'ABSOLUTE' ? 'y}</br>' : 'percentage:.1f} %</br>';
  const outline = { textOutline: `2px ${Colors.background}` };
  const title = middleTitle(settings.title ?? '', 'regular');
  return deepMerge(defaultPlantHealthChartConfig(), settings, {
    chart: { type: 'pie', options3d: { enabled: settings.enable3d, alpha: 45 } },
    title: { ...title, widthAdjust: -250, style: { ...title.style, ...outline } },
    plotOptions: {
      pie: {
        innerSize: innerSize ? `${innerSize}%` : undefined,
        depth: 35,
        showInLegend: settings.legands,
        dataLabels: { format: `{point.name}<br />{point.${value}` },
      },
    },
    series: [
      {
        type: 'pie',
        data: [
          slice(critical, 'ALERT_FATAL', Colors.severityCritical, counts.ALERT_FATAL),
          slice(high, 'ALERT_ERROR', Colors.severityHigh, counts.ALERT_ERROR),
          slice(healthy, 'ALERT_NONE', Colors.alarmFixed, counts.ALERT_NONE),
        ],
      },
    ],
  });
};

export interface HealthTrendRow {
  day: string;
  alert_level: string;
  count: number;
}

const weekMs = 604_800_000;

const defaultPlantHealthTrendChartConfig = (): ChartOptions => ({
  ...quiet,
  ...noData,
  ...zoomable,
  chart: { type: 'line', zooming: { type: 'x' }, animation: false },
  xAxis: { type: 'linear', tickInterval: weekMs, hasTimeAxis: true, labels: { autoRotation: [0] } },
  yAxis: { title: { text: 'Assets' } },
});

const trendOf = (rows: readonly HealthTrendRow[], level: string, { label, color }: SeriesSetting) => ({
  name: label,
  color: colourIn(color),
  data: rows
    .filter(({ alert_level }) => alert_level === level)
    .map(({ day, count }) => ({ x: Date.parse(day), y: count, current: level })),
});

const isMarked = (marker: unknown): unknown =>
  typeof marker === 'object' && marker !== null && 'enabled' in marker ? marker.enabled : marker;

export const getPlantHealthTrendSettings = (rows: readonly HealthTrendRow[], settings: ChartSettings): ChartOptions => {
  const { healthy, high, critical, marker, grid, yAxis, yAxisTitle } = settings;
  if (!healthy || !high || !critical || marker === undefined)
    throw new Error('The levels of a health trend need settings');
  return deepMerge(defaultPlantHealthTrendChartConfig(), {
    chart: { options3d: { enabled: settings.enable3d, alpha: 45 } },
    title: middleTitle(settings.title, 'normal'),
    xAxis: {
      crosshair: settings.crosshair?.enable ? 1 : 0,
      title: { text: settings.xAxisTitle },
      gridLineWidth: grid?.disable ? 0 : (grid?.width ?? 1),
    },
    yAxis: { title: { text: yAxisTitle ?? yAxis?.label } },
    plotOptions: { series: { marker: { enabled: isMarked(marker) } } },
    series: [
      trendOf(rows, 'ALERT_NONE', healthy),
      trendOf(rows, 'ALERT_ERROR', high),
      trendOf(rows, 'ALERT_FATAL', critical),
    ],
  });
};

export const getMapChartWidgetSettings = (data: unknown, settings: ChartSettings): ChartOptions => ({
  chart: { type: 'map' },
  data,
  chartSettings: settings,
  googleMapAPIJsKey: appSettings.MAPS_API_KEY,
});

const firstColumns = ['suborg_uuid', 'powertrain_name', 'alarm_age', 'severity'];

const severityAgeColumn = (key: string, value: unknown, settings: ChartSettings) => {
  const title = (settings.dataSettings?.[key] as SeriesSetting | undefined)?.title ?? key;
  return {
    // So marked, the uuid is shown as the name of the site.
    key: key === 'suborg_uuid' ? `.${key}` : key,
    title,
    shortTitle: title,
    type: typeof value === 'number' ? 'number' : 'string',
    dataIndex: key,
  };
};

const upperName = ({ powertrain_name: name }: Record<string, unknown>) =>
  typeof name === 'string' ? name.toUpperCase() : '';

const byName = (a: Record<string, unknown>, b: Record<string, unknown>) => {
  const [one, other] = [upperName(a), upperName(b)];
  return one < other ? -1 : one > other ? 1 : 0;
};

export const getAssetSeverityAgeTableSettings = (
  rows: readonly Record<string, unknown>[],
  settings: ChartSettings,
): ChartOptions => {
  const [first = {}] = rows;
  const keys = Object.keys(first);
  const ordered = [
    ...firstColumns.filter(key => keys.includes(key)),
    ...keys.filter(key => !firstColumns.includes(key)),
  ];
  return {
    chart: { type: 'table' },
    tableColumns: ordered.map(key => severityAgeColumn(key, first[key], settings)),
    tablePivot: 'powertrain_name' in first ? rows.toSorted(byName) : rows,
    chartSettings: settings,
    hiddenColumnIds: ['powertrain_id'],
  };
};

export const getWaterfallWidgetSettings = ({ chartData, ...shown }: WaterfallWidgetResult): ChartOptions => ({
  chart: { type: 'waterfall' },
  data: chartData,
  ...shown,
});
