// Where an answer has no value, the client of the analytics service writes 0. That is right for counts, but the average
// of nothing would look like a machine that stands still.
import type { PivotConfig, ResultSet } from '@cubejs-client/core';
import { type AnalyticsResult, isCount } from '../chartOptions/analyticsResult';

const missing = Number.NaN;

const filled = <Value>(value: Value, measure: unknown): Value | 0 | null =>
  Number.isNaN(value) ? (isCount(measure) ? 0 : null) : value;

const filledRow = <Row extends object>(row: Row) =>
  Object.fromEntries(Object.entries(row).map(([key, value]) => [key, filled(value as unknown, key)]));

export const withGaps = (result: ResultSet): AnalyticsResult => {
  const marked = (config?: PivotConfig) => ({ ...result.normalizePivotConfig(config), fillWithValue: missing });
  const { loadResponses } = result as unknown as AnalyticsResult;
  return {
    loadResponses,
    series: () =>
      result.series(marked()).map(series => ({
        ...series,
        series: series.series.map(point => ({ ...point, value: filled(point.value, series.key) })),
      })),
    seriesNames: () => result.seriesNames(),
    totalRow: () => result.chartPivot(marked()).slice(0, 1).map(filledRow)[0],
    tableColumns: () => result.tableColumns(),
    tablePivot: () => result.tablePivot(marked({})).map(filledRow),
    pivot: config =>
      result.pivot(marked(config)).map(({ xValues, yValuesArray }) => ({
        xValues,
        yValuesArray: yValuesArray.map(([names, value]) => [names, filled(value, names.at(-1))] as const),
      })),
  };
};
