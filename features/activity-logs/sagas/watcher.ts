import { call, put, takeLatest } from 'typed-redux-saga';
import { httpGet, removeProgressFor, safeSaga, showProgressFor } from '@/core/http';
import { ActivityLogsActions as Actions } from '../actions';
import type { ActivityLogPage, ActivityLogQuery } from '../types';

const activityLogsPath = (query: ActivityLogQuery): string => {
  const { slug, page, pageSize, sortDescendingValue, sortAscendingValue, fromEpoch, toEpoch, resourceType, resourceId } = query;
  const order = `&sort_descending=${sortDescendingValue}&sort_ascending=${sortAscendingValue}`;
  const range = fromEpoch && toEpoch ? `&start=${fromEpoch}&end=${toEpoch}` : '';
  const resource = resourceId && resourceType ? `&resource_type=${resourceType}&resource_id=${resourceId}` : '';
  return `orgs/${slug}/activity_logs?page=${page}&page_size=${pageSize}${order}${range}${resource}`;
};

const getPage = (query: ActivityLogQuery) => httpGet<ActivityLogPage>(activityLogsPath(query));
const progressId = Actions.fetchActivityLogs.type;

function* fetchPage({ payload }: ReturnType<typeof Actions.fetchActivityLogs>) {
  if (!payload.isNoModalProgressLoader) yield* put(showProgressFor(progressId));
  const page = yield* call(getPage, payload);
  yield* put(removeProgressFor(progressId));
  yield* put(Actions.fetchAllActivitiesSuccess(page));
}

function* fetchPageFailed() {
  yield* put(Actions.fetchAllActivitiesFailure());
}

export function* watchActivityLogsSagas() {
  // A page that comes after a reset belongs to a query that nobody looks at any more.
  const outdatedBy = [Actions.resetActivityLogs.type];
  yield* takeLatest(progressId, safeSaga(fetchPage, { progressId, outdatedBy, onError: fetchPageFailed }));
}
