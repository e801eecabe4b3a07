// What a series of the analytics service is called, and the measure that it is of.
import { severityTypeTextMap } from '@/core/records/alarm';
import type { AnalyticsResult, AnalyticsSeries } from './analyticsResult';

/** The key lists what the series was grouped by, and the measure last: "ALERT_ERROR,Alarms.count". */
export const measureOf = ({ key }: AnalyticsSeries): string => key.split(',').at(-1)!;

export const measureTitle = ({ loadResponses = [] }: AnalyticsResult, series: AnalyticsSeries): string => {
  const measure = measureOf(series);
  return (
    loadResponses.find(({ annotation }) => annotation?.measures?.[measure])?.annotation?.measures?.[measure]?.title ||
    series.title
  );
};

const words: typeof severityTypeTextMap = { ...severityTypeTextMap, ALERT_LOW: 'Low' };
const wordOf = (value: string) => words[value] ?? value;

/** A group by its own name. The measure is only said where there are several: the axis names it anyway. */
export const seriesNames = (result: AnalyticsResult, all: readonly AnalyticsSeries[]): string[] => {
  const hasOneMeasure = new Set(all.map(measureOf)).size === 1;
  return all.map(series => {
    const ending = `, ${measureTitle(result, series)}`;
    if (!series.title.endsWith(ending)) return series.title;
    const group = series.title.slice(0, -ending.length).split(', ').map(wordOf).join(', ');
    return hasOneMeasure ? group : group + ending;
  });
};
