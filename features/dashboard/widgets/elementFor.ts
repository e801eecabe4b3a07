// What stands in a widget's place, whatever has become of its query.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { chartOptionsFor } from '../chartOptions/chartOptionsFor';
import type { WidgetQueryOutput } from '../queries/useAnswer';
import { DashboardItemType, type QueryMap } from './types';
import { placeholderOf } from './widgetList';

const isEmptyQuery = (query: unknown) => !query || (typeof query === 'object' && Object.keys(query).length === 0);

const messageOf = (error: unknown): string => {
  const text = (error as { message?: string }).message ?? String(error);
  const isUnknown = text.includes('not found for path') || text.includes('join path');
  return isUnknown ? 'Invalid selection of Measures / Dimensions / Segments' : text;
};

export const elementFor = (
  queryMap: QueryMap,
  { resultSet, isLoading, error }: WidgetQueryOutput,
  canUpdateDevice: boolean,
): ChartOptions => {
  const { chartTitle, query, widgetType } = queryMap;
  const place = placeholderOf(queryMap);
  // A widget of an unknown type shows what the analytics service makes of its query, but no failure of it.
  const failure = (text: string) => ('error' in place ? place : { error: text, chartTitle });
  // A list of batteries does without a query: it looks a year ahead.
  if (isEmptyQuery(query) && widgetType !== DashboardItemType.BATTERY_STATUS)
    return failure('No Results for selected Criteria');
  if (isLoading) return place;
  if (error) return failure(messageOf(error));
  return chartOptionsFor({ ...queryMap, resultSet, canUpdateDevice }) ?? failure('No data found');
};
