// Shares of a whole: pies and donuts.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { type AnalyticsResult, categoryOf } from './analyticsResult';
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
  dataLabels: object;
  color?: string;
}

/** What is different between pies and donuts. */
interface Look {
  sliceOf: (category: string, share: number) => Slice;
  title: object;
  plotOptions: ChartOptions['plotOptions'];
  innerSize?: string;
}

const cutLabel = { width: '80px', textOverflow: 'ellipsis' };

const drawShares = (
  result: AnalyticsResult,
  settings: ChartSettings,
  base: ChartOptions,
  { sliceOf, title, plotOptions, innerSize }: Look,
): ChartOptions => {
  const points = result.series()[0]?.series ?? [];
  // Shares can only be computed from numbers.
  if (typeof points[0]?.value === 'string')
    return { error: ' Inappropriate data, please change measures / dimensions' };
  const total = points.reduce((sum, { value }) => sum + (value ?? 0), 0);
  const data = points.map(point => ({ y: point.value, ...sliceOf(categoryOf(point), (point.value ?? 0) / total) }));
  return {
    ...base,
    chart: { type: 'pie', options3d: { enabled: settings.enable3d, alpha: 45 } },
    xAxis: { categories: points.map(({ x }) => x) },
    title: { text: settings.title ?? '', verticalAlign: 'middle', align: 'center', ...title },
    plotOptions,
    series: [{ data, type: 'pie', ...(innerSize && { innerSize }) }],
  };
};

const isAbsolute = ({ dataLabelType }: ChartSettings) => dataLabelType === 'ABSOLUTE';

const labelsOf = ({ plotOptions }: ChartOptions) => plotOptions?.pie?.dataLabels;

export const getPieChartSettings = (result: AnalyticsResult, settings: ChartSettings): ChartOptions => {
  const base = deepMerge(defaultPieChartSettings(), settings);
  const format = `<br>{point.name}</br>:<br>{point.${isAbsolute(settings) ? 'y}</br>' : 'percentage:.1f} %</br>'}`;
  return drawShares(result, settings, base, {
    sliceOf: (name, share) => {
      const enabled = share > 0.1;
      const own = settings[name] as SeriesSetting | undefined;
      return {
        name,
        dataLabels: { enabled, distance: enabled ? -30 : 5, style: cutLabel },
        color: colourIn(own?.color),
      };
    },
    title: { y: 0, style: { fontSize: '15px', fontWeight: 'bold' } },
    plotOptions: {
      pie: {
        innerSize: settings.innerSize ? `${settings.innerSize}%` : '0',
        depth: 35,
        showInLegend: settings.legands,
        dataLabels: { ...labelsOf(base), format },
      },
    },
  });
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
  const format = `{point.name}: {point.${isAbsolute(settings) ? 'y}' : 'percentage:.1f} %</br>'}`;
  return drawShares(result, settings, base, {
    sliceOf: (category, share) => {
      const own = sliceSettings[category];
      const dataLabels = { enabled: true, distance: share >= 0.1 ? 20 : 5, style: cutLabel };
      return { name: own?.label || category, dataLabels, color: colourIn(own?.color) };
    },
    title: { y: 14, style: { fontSize: 15, fontWeight: 'normal' } },
    plotOptions: {
      pie: {
        depth: 35,
        showInLegend: settings.legends,
        dataLabels: { ...labelsOf(base), format, style: { fontSize: 12, fontWeight: 'normal' } },
      },
      series: { cursor: 'pointer' },
    },
    innerSize: settings.innerSize ? `${settings.innerSize}%` : '50%',
  });
};
