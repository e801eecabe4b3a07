// How many machines are well, now and over the last weeks.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { Colors } from '@/components/theme/Colors';
import { severityTypeTextMap } from '@/core/records/alarm';
import { timeOfText } from '@/core/utils/shortDate';
import { noData, quiet, resetZoomButton, zoomable } from './frame';
import { deepMerge } from './merge';
import { type ChartSettings, colourIn, type SeriesSetting } from './types';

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
    .map(({ day, count }) => ({ x: timeOfText(day), y: count, current: level })),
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
