// The log of an organisation or of one sensor, page by page.
import { due, list, number, record, recordOf, text } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import { formatDate } from '@/core/utils/formatDate';
import { activityLogsListAPIPageSize } from './constants';
import { activityLogsPath } from './logQuery';
import type { ActivityLogPage, ActivityLogQuery } from './types';

const name = 'FEATURES/ACTIVITY-LOGS/ACTIONS/FETCH_ACTIVITY_LOGS';

export const ActivityLogsActions = {
  fetchActivityLogs: action(name, (payload: ActivityLogQuery) => ({ payload })),
  fetchAllActivitiesSuccess: action(`${name}_SUCCESS`, (payload: ActivityLogPage) => ({ payload })),
  fetchAllActivitiesFailure: action(`${name}_FAILURE`),
  resetActivityLogs: action(`${name}_RESET`),
};
const Actions = ActivityLogsActions;

const entry = { resource_name: text, app_feature: text, username: text, message: text, timestamp: number };

const logs = question({
  asks: Actions.fetchActivityLogs,
  answers: Actions.fetchAllActivitiesSuccess,
  fails: Actions.fetchAllActivitiesFailure,
  // A page that comes after a reset belongs to a query that nobody looks at any more.
  forgets: Actions.resetActivityLogs,
  send: async ({ payload }) =>
    recordOf<ActivityLogPage>(await httpGet(activityLogsPath(payload)), {
      page: due(number, payload.page),
      total: due(number, 0),
      results: due(list(record(entry)), []),
    }),
  spinner: ({ payload }) => (payload.isNoModalProgressLoader ? undefined : name),
});

interface LoadedLogs {
  /** The newest page's counts, with the entries of all pages loaded so far. */
  activityLogsData: ActivityLogPage;
}

export const watchActivityLogsSagas = logs.watch;
export const activityLogsReducer = logs.slice<LoadedLogs>(
  { activityLogsData: { page: 1, page_size: activityLogsListAPIPageSize, total: 0, results: [] } },
  undefined,
  on =>
    on(Actions.fetchAllActivitiesSuccess, ({ activityLogsData }, { payload }) => {
      const arrived = payload.results.map(one => ({
        ...one,
        // Without a time the current one would be written.
        formattedDateTime: one.timestamp ? formatDate(one.timestamp, 'D MMM YY HH:mm') : undefined,
      }));
      const results = payload.page > 1 ? [...activityLogsData.results, ...arrived] : arrived;
      return { status: 'SUCCESS', activityLogsData: { ...payload, results } };
    }),
);
