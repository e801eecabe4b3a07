/*
 * Defines the four actions that one fetch of activity logs passes through: a request carrying the
 * query, a success carrying the page, and a failure and a reset without a payload. The saga
 * listens for the request and the reducer handles all four.
 */
import { action } from '@/core/sagas/operation';
import type { ActivityLogPage, ActivityLogQuery } from './types';

export const ActivityLogsActions = {
  fetchActivityLogs: action('FEATURES/ACTIVITY-LOGS/ACTIONS/FETCH_ACTIVITY_LOGS', (payload: ActivityLogQuery) => ({
    payload,
  })),
  fetchAllActivitiesSuccess: action(
    'FEATURES/ACTIVITY-LOGS/ACTIONS/FETCH_ACTIVITY_LOGS_SUCCESS',
    (payload: ActivityLogPage) => ({ payload }),
  ),
  fetchAllActivitiesFailure: action('FEATURES/ACTIVITY-LOGS/ACTIONS/FETCH_ACTIVITY_LOGS_FAILURE'),
  resetActivityLogs: action('FEATURES/ACTIVITY-LOGS/ACTIONS/FETCH_ACTIVITY_LOGS_RESET'),
};
