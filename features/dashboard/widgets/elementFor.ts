// What stands in a widget's place, whatever has become of its query.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { isSilence } from '@/core/api/failures';
import { serverMessage } from '@/core/utils/serverMessage';
import { chartOptionsFor } from '../chartOptions/chartOptionsFor';
import type { WidgetQueryOutput } from '../queries/useAnswer';
import { DashboardItemType, type QueryMap } from './types';
import { placeholderOf } from './widgetList';

const isEmptyQuery = (query: unknown) => !query || (typeof query === 'object' && Object.keys(query).length === 0);

/** The message that the service itself gave for the failure; empty when there is none. */
const saidBy = (error: unknown): string => {
  const { response } = error as { response?: { error?: unknown } };
  const text = serverMessage(error) || response?.error;
  return typeof text === 'string' && !/^\s*</.test(text) ? text : '';
};

/** Messages of the network or the HTTP layer mean nothing to users. */
const isTechnical = (error: unknown) => isSilence(error) || (error as { response?: unknown }).response !== undefined;

const invalidSelection = 'Invalid selection of Measures / Dimensions / Segments';

const messageOf = (error: unknown): string => {
  const own = isTechnical(error) ? 'This could not be loaded.' : ((error as Error).message ?? String(error));
  const text = saidBy(error) || own;
  return text.includes('not found for path') || text.includes('join path') ? invalidSelection : text;
};

export const elementFor = (
  queryMap: QueryMap,
  { resultSet, isLoading, error, retry }: WidgetQueryOutput,
  canUpdateDevice: boolean,
): ChartOptions => {
  const { chartTitle, query, widgetType } = queryMap;
  const place = placeholderOf(queryMap);
  // For a widget of an unknown type the placeholder already says that it isn't supported: that stays in place of any
  // failure.
  const failure = (error: string, canRetry = false) =>
    'error' in place ? place : { error, chartTitle, ...(canRetry && { canRetry }) };
  // Only the list of batteries needs no query: without one it looks a year ahead.
  if (isEmptyQuery(query) && widgetType !== DashboardItemType.BATTERY_STATUS)
    return failure('No Results for selected Criteria');
  if (isLoading) return place;
  if (error) {
    const message = messageOf(error);
    // A wrong selection was stored in the portal's editor, so trying again is of no use.
    return failure(message, retry !== undefined && message !== invalidSelection);
  }
  return chartOptionsFor({ ...queryMap, resultSet, canUpdateDevice }) ?? failure('No data found');
};
