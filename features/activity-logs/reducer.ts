/*
 * Keeps the fetch status and the gathered log entries. A request and a failure change the status
 * alone, so the entries stay on view meanwhile; a success merges the new page, and a reset returns
 * to the initial state.
 */
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { formatDate } from '@/core/utils/formatDate';
import { ActivityLogsActions as Actions } from './actions';
import { activityLogsListAPIPageSize } from './constants';
import type { ActivityLogPage } from './types';

interface ActivityLogsState {
  status: FetchStatus;
  /** The newest page's counts, with the entries of all pages loaded so far. */
  activityLogsData: ActivityLogPage;
}

const initialState: ActivityLogsState = {
  status: 'INIT',
  activityLogsData: { page: 1, page_size: activityLogsListAPIPageSize, total: 0, results: [] },
};

export const activityLogsReducer = reducerOf(initialState, on => {
  on(Actions.fetchActivityLogs, state => ({ ...state, status: 'PROGRESS' }));
  on(Actions.fetchAllActivitiesSuccess, ({ activityLogsData }, { payload }) => {
    const arrived = payload.results.map(record => ({
      ...record,
      // Without a time the current one would be written.
      formattedDateTime: record.timestamp ? formatDate(record.timestamp, 'DD/MM/YY HH:mm') : undefined,
    }));
    // Page 1 replaces the entries and a later page is added behind them: after pages 1 and 2 with
    // 100 entries each there are 200, and another page 1 brings it back to 100. Pages therefore
    // have to arrive in order.
    const results = payload.page > 1 ? [...activityLogsData.results, ...arrived] : arrived;
    // The page number and total come from the new page; only results is overridden with the merged
    // list.
    return { status: 'SUCCESS', activityLogsData: { ...payload, results } };
  });
  on(Actions.fetchAllActivitiesFailure, state => ({ ...state, status: 'ERROR' }));
  on(Actions.resetActivityLogs, () => initialState);
});
