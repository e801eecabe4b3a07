// Turns an answer of the analytics service into series and axes.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import {
  type AnalyticsResult,
  type AnalyticsSeries,
  hasTimeAxis,
  isByHourMinuteSecondSelected,
} from './analyticsResult';
import { timeOfText } from '@/core/utils/shortDate';
import { axisPlaces, yAxesOf } from './seriesAxes';
import { seriesNames } from './seriesNames';
import { type ChartSettings, colourIn, type DataSettings, type GridSetting, type SeriesSetting } from './types';

const idOf = ({ key }: AnalyticsSeries) => key.replaceAll(/[.,]/g, '_');

const settingOf = (series: AnalyticsSeries, dataSettings: DataSettings) =>
  (dataSettings[idOf(series)] ?? {}) as SeriesSetting;

const colourOf = ({ key }: AnalyticsSeries, { color }: SeriesSetting, { lineData = [] }: DataSettings) =>
  colourIn(color) ?? lineData.find(({ seriesName }) => seriesName === key)?.color;

/**
 * Sorts the places of the categories by number or time. Words can't be compared as numbers and keep the order of the
 * answer.
 */
const risingOrder = (categories: readonly (string | number)[]): number[] =>
  [...categories.keys()].sort((a, b) => Number(categories[a]) - Number(categories[b]) || 0);

export const parseSeries = (
  result: AnalyticsResult,
  type = 'line',
  settings: ChartSettings = {},
  dataSettings: DataSettings = {},
  grid?: GridSetting,
) => {
  const all = result.series();
  const isTime = hasTimeAxis(result);
  const categories = (all[0]?.series ?? []).map(({ x }) => (isTime ? timeOfText(x) : x));
  // Values and categories are both sorted by this, so they stay together.
  const order = risingOrder(categories);
  const own = all.map(series => settingOf(series, dataSettings));
  const places = settings.singleYAxis ? all.map(() => 0) : axisPlaces(all, own);
  const names = seriesNames(result, all);
  return {
    hasTimeAxis: isTime,
    xAxisCategories: order.map(place => categories[place]!),
    yAxisArray: yAxesOf(result, { all, own, places }, settings, grid),
    allSeries: all.map((series, index) => {
      const setting = own[index]!;
      return {
        id: idOf(series),
        name: setting.name || names[index],
        type: setting.type || type,
        data: order.map(place => series.series[place]?.value),
        color: colourOf(series, setting, dataSettings),
        yAxis: places[index],
      };
    }),
  };
};

export const analyticsCartesianParser = (
  result: AnalyticsResult,
  type: string,
  settings: ChartSettings,
): ChartOptions => {
  const { dataSettings, grid } = settings;
  const {
    allSeries,
    xAxisCategories,
    yAxisArray,
    hasTimeAxis: isTime,
  } = parseSeries(result, type, settings, dataSettings, grid);
  const categories = xAxisCategories.length > 0 ? xAxisCategories : undefined;
  const labels = { autoRotation: [0], isByHourMinuteSecondSelected: isByHourMinuteSecondSelected(result) };
  return {
    tooltip: isTime ? { useHTML: true } : {},
    xAxis: isTime
      ? { hasTimeAxis: true, type: 'datetime', labels, xAxisCategories, categories }
      : { hasTimeAxis: false, categories },
    yAxis: yAxisArray,
    series: allSeries,
  };
};
