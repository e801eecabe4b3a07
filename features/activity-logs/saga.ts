/*
 * Fetches a page of logs for each request action and answers with a success or failure action. The
 * watcher wraps the fetch in safeSaga, which is given the failure handler and the reset action
 * that makes a running fetch outdated.
 */
import { call, put, takeLatest } from 'typed-redux-saga';
import { listOf, text } from '@/core/api/shape';
import { httpGet, removeProgressFor, safeSaga, showProgressFor } from '@/core/http';
import { ActivityLogsActions as Actions } from './actions';
import { activityLogsPath } from './logQuery';
import type { ActivityLogPage, ActivityLogQuery, ActivityLogRecord } from './types';

const entry = { resource_name: text, app_feature: text, username: text, message: text };

const getPage = (query: ActivityLogQuery) => httpGet<ActivityLogPage>(activityLogsPath(query));
/**
 * The request's action type doubles as the id of its progress entry, so showing and removing must
 * both use it.
 */
const progressId = Actions.fetchActivityLogs.type;

function* fetchPage({ payload }: ReturnType<typeof Actions.fetchActivityLogs>) {
  if (!payload.isNoModalProgressLoader) yield* put(showProgressFor(progressId));
  const page = yield* call(getPage, payload);
  yield* put(removeProgressFor(progressId));
  const results = listOf<ActivityLogRecord>(page.results, entry);
  // An answer without a page number takes the requested one, which the reducer needs to choose
  // between replacing and appending.
  yield* put(Actions.fetchAllActivitiesSuccess({ ...page, page: page.page ?? payload.page, results }));
}

function* fetchPageFailed() {
  yield* put(Actions.fetchAllActivitiesFailure());
}

export function* watchActivityLogsSagas() {
  // A page that comes after a reset belongs to a query that nobody looks at any more.
  const outdatedBy = [Actions.resetActivityLogs.type];
  // takeLatest cancels a fetch still running when a new request comes, so a quick second query is
  // not overtaken by the first one's answer.
  yield* takeLatest(progressId, safeSaga(fetchPage, { progressId, outdatedBy, onError: fetchPageFailed }));
}
