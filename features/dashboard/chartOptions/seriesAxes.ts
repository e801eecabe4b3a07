// Which scale each series of the analytics service is drawn on, and how the scales look.
import type { AnalyticsResult, AnalyticsSeries } from './analyticsResult';
import { measureOf, measureTitle } from './seriesNames';
import type { ChartSettings, GridSetting, SeriesSetting } from './types';

export const gridLineWidth = ({ disable, width }: GridSetting = {}): number => (disable ? 0 : width || 1);

const wholeNumber = (value: number | string | undefined) => (value ? Number.parseInt(String(value), 10) : undefined);

/**
 * Series of one measure are compared with each other, so they share a scale: the first one's. A series with an axis of
 * its own in the settings keeps that. Hiding an axis sets none.
 */
export const axisPlaces = (all: readonly AnalyticsSeries[], own: readonly SeriesSetting[]): number[] => {
  const scales = all.map((series, index) => {
    const { hide: _hide, ...axis } = own[index]?.yAxis ?? {};
    return JSON.stringify([measureOf(series), ...Object.entries(axis).filter(([, value]) => value)]);
  });
  return scales.map(scale => scales.indexOf(scale));
};

interface Scales {
  all: readonly AnalyticsSeries[];
  /** What the widget sets for each of them. */
  own: readonly SeriesSetting[];
  /** The axis of each of them. */
  places: readonly number[];
}

/** One for each series, though some may stay unused. */
export const yAxesOf = (
  result: AnalyticsResult,
  { all, own, places }: Scales,
  { singleYAxis, singleYAxisTitle }: ChartSettings,
  grid?: GridSetting,
) =>
  all.map((series, index) => {
    const { yAxis = {} } = own[index]!;
    const sharing = own.filter((_setting, place) => places[place] === index);
    return {
      title: { text: (singleYAxis && singleYAxisTitle) || yAxis.title || measureTitle(result, series) },
      gridLineWidth: gridLineWidth(grid),
      tickInterval: wholeNumber(yAxis.tickInterval),
      opposite: yAxis.opposit,
      // Hidden only if nobody who uses it wants to see it.
      visible: !yAxis.hide || sharing.some(other => !other.yAxis?.hide),
      min: yAxis.min || 0,
      max: yAxis.max || null,
    };
  });
