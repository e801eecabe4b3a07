// Shares of a whole: pies and donuts.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { type AnalyticsPoint, type AnalyticsResult, categoryOf } from './analyticsResult';
import { noData, quiet, resetZoomButton, zoomable } from './frame';
import { deepMerge } from './merge';
import { type ChartSettings, colourIn, type SeriesSetting } from './types';

export const defaultPieChartSettings = (): ChartOptions => ({
  ...quiet,
  ...noData,
  ...zoomable,
  plotOptions: {
    pie: {
      allowPointSelect: true,
      size: '100%',
      cursor: 'pointer',
      dataLabels: {
        enabled: true,
        distance: -50,
        format: '<b>{point.name}</b>: {point.percentage:.1f} %',
        style: { fontSize: '13px' },
      },
    },
  },
});

export const defaultDonutChartSettings = (): ChartOptions => ({
  ...quiet,
  ...noData,
  ...zoomable,
  chart: { type: 'pie', animation: false, zoomType: 'x', resetZoomButton },
  plotOptions: { pie: { shadow: false, showInLegend: true } },
});

interface Slice {
  name: string;
  y: unknown;
  dataLabels: object;
  color?: string;
}

const cutLabel = { width: '80px', textOverflow: 'ellipsis' };
const unfit = { error: ' Inappropriate data, please change measures / dimensions' };

const pointsOf = (result: AnalyticsResult) => {
  const points = result.series()[0]?.series ?? [];
  const total = points.reduce((sum, { value }) => sum + value, 0);
  return points.map(point => ({ point, share: point.value / total }));
};

/** Words can't be shares of anything. */
const withSlices = (
  options: ChartOptions,
  points: readonly AnalyticsPoint[],
  slices: readonly Slice[],
  more: object = {},
) =>
  typeof slices[0]?.y === 'string'
    ? unfit
    : { ...options, xAxis: { categories: points.map(({ x }) => x) }, series: [{ data: slices, type: 'pie', ...more }] };

const chartOf = ({ enable3d }: ChartSettings) => ({ type: 'pie', options3d: { enabled: enable3d, alpha: 45 } });
const isAbsolute = ({ dataLabelType }: ChartSettings) => dataLabelType === 'ABSOLUTE';

const labelsOf = (base: ChartOptions) =>
  (base.plotOptions as { pie?: { dataLabels?: object } } | undefined)?.pie?.dataLabels;

export const getPieChartSettings = (result: AnalyticsResult, settings: ChartSettings): ChartOptions => {
  const base = deepMerge(defaultPieChartSettings(), settings);
  const shares = pointsOf(result);
  const slices = shares.map(({ point, share }): Slice => {
    const name = categoryOf(point);
    const enabled = share > 0.1;
    const own = settings[name] as SeriesSetting | undefined;
    return {
      name,
      y: point.value,
      dataLabels: { enabled, distance: enabled ? -30 : 5, style: cutLabel },
      color: colourIn(own?.color),
    };
  });
  const format = `<br>{point.name}</br>:<br>{point.${isAbsolute(settings) ? 'y}</br>' : 'percentage:.1f} %</br>'}`;
  const options = {
    ...base,
    chart: chartOf(settings),
    title: {
      text: settings.title ?? '',
      verticalAlign: 'middle',
      align: 'center',
      y: 0,
      style: { fontSize: '15px', fontWeight: 'bold' },
    },
    plotOptions: {
      pie: {
        innerSize: settings.innerSize ? `${settings.innerSize}%` : '0',
        depth: 35,
        showInLegend: settings.legands,
        dataLabels: { ...labelsOf(base), format },
      },
    },
  };
  return withSlices(
    options,
    shares.map(({ point }) => point),
    slices,
  );
};

const donutKeys = new Set([
  'title',
  'innerSize',
  'legends',
  'enable3d',
  'dataLabelType',
  'chartType',
  'data_label_value_unit',
  'donutTitle',
  'size',
  'dataSettings',
]);

/** Older widgets keep the looks of their slices beside the other settings, newer ones below `dataSettings`. */
const sliceSettingsOf = (settings: ChartSettings): Record<string, SeriesSetting | undefined> => {
  const own = settings.dataSetting ? [] : Object.entries(settings).filter(([key]) => !donutKeys.has(key));
  return (own.length > 0 ? Object.fromEntries(own) : (settings.dataSettings ?? {})) as Record<string, SeriesSetting>;
};

export const getDonutChartSettings = (result: AnalyticsResult, settings: ChartSettings): ChartOptions => {
  console.debug(`getDonutChartSettings: configChartSettings = ${JSON.stringify(settings)}`);
  const base = deepMerge(defaultDonutChartSettings(), settings);
  const sliceSettings = sliceSettingsOf(settings);
  const shares = pointsOf(result);
  const slices = shares.map(({ point, share }): Slice => {
    const own = sliceSettings[categoryOf(point)];
    const dataLabels = { enabled: true, distance: share >= 0.1 ? 20 : 5, style: cutLabel };
    return { name: own?.label || categoryOf(point), y: point.value, dataLabels, color: colourIn(own?.color) };
  });
  const format = `{point.name}: {point.${isAbsolute(settings) ? 'y}' : 'percentage:.1f} %</br>'}`;
  const options = {
    ...base,
    chart: chartOf(settings),
    title: {
      text: settings.title ?? '',
      verticalAlign: 'middle',
      align: 'center',
      y: 14,
      style: { fontSize: 15, fontWeight: 'normal' },
    },
    plotOptions: {
      pie: {
        depth: 35,
        showInLegend: settings.legends,
        dataLabels: { ...labelsOf(base), format, style: { fontSize: 12, fontWeight: 'normal' } },
      },
      series: { cursor: 'pointer' },
    },
  };
  const innerSize = settings.innerSize ? `${settings.innerSize}%` : '50%';
  return withSlices(
    options,
    shares.map(({ point }) => point),
    slices,
    { innerSize },
  );
};
