// Which entries the list asks for, and how the service is told.
import { activityLogsListAPIPageSize } from './constants';
import type { ActivityLogPage, ActivityLogQuery } from './types';

export type SortOrder = 'asc' | 'desc';

/**
 * The two fields work as a pair: with only one of them set, the path names no resource and the
 * whole organisation's log is asked for.
 */
export interface LogsOfResource {
  resourceType?: string;
  resourceId?: number | string;
}

interface Wanted extends LogsOfResource {
  slug: string;
  page: number;
  order: SortOrder;
  range: { start: Date; end: Date };
}

/** The list shows that it waits by itself, without the spinner that covers the screen. */
export const logQuery = ({ order, range, ...wanted }: Wanted): ActivityLogQuery => ({
  ...wanted,
  pageSize: activityLogsListAPIPageSize,
  sortDescendingValue: order === 'desc' ? 'timestamp' : '',
  sortAscendingValue: order === 'asc' ? 'timestamp' : '',
  fromEpoch: range.start.getTime(),
  toEpoch: range.end.getTime(),
  isNoModalProgressLoader: true,
});

/**
 * With pages of 100 and a total of 250, page 2 reaches 200 and is not the last, while page 3
 * reaches 300 and is. A total of 0 makes page 1 the last.
 */
export const isLastPage = ({ page, total }: ActivityLogPage): boolean => page * activityLogsListAPIPageSize >= total;

export const activityLogsPath = (query: ActivityLogQuery): string => {
  const {
    slug,
    page,
    pageSize,
    sortDescendingValue,
    sortAscendingValue,
    fromEpoch,
    toEpoch,
    resourceType,
    resourceId,
  } = query;
  const order = `&sort_descending=${sortDescendingValue}&sort_ascending=${sortAscendingValue}`;
  // The period is sent whole or not at all; an epoch of 0 counts as missing.
  const range = fromEpoch && toEpoch ? `&start=${fromEpoch}&end=${toEpoch}` : '';
  // A numeric resourceId of 0 counts as missing too.
  const resource = resourceId && resourceType ? `&resource_type=${resourceType}&resource_id=${resourceId}` : '';
  return `orgs/${slug}/activity_logs?page=${page}&page_size=${pageSize}${order}${range}${resource}`;
};
