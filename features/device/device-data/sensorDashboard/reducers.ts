/*
 * Keeps the dashboard and the data of its widgets as two separate slices. Widget answers
 * accumulate until a reset, while a new dashboard replaces the one before.
 */
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { GetSensorDashboardActions as Dashboard, GetWidgetDataActions as Widget } from './actions';
import type { GenericDashboard, WidgetDataRequest } from './types';

interface SensorDashboardState {
  status: FetchStatus;
  data?: GenericDashboard;
}

const noDashboard: SensorDashboardState = { status: 'INIT' };

export const getSensorDashboardReducer = reducerOf(noDashboard, on => {
  // The earlier dashboard stays readable while it is loaded again.
  on(Dashboard.fetchSensorDashboard, state => ({ ...state, status: 'PROGRESS' }));
  on(Dashboard.fetchSensorDashboardSuccess, (_, { response }) => ({ status: 'SUCCESS', data: response }));
  // Leaves out `data`, so a failed load also drops the earlier dashboard.
  on(Dashboard.fetchSensorDashboardFailure, () => ({ status: 'ERROR' }));
  on(Dashboard.fetchSensorDashboardReset, () => noDashboard);
});

interface WidgetDataState {
  status: FetchStatus;
  /** The last answer. */
  data?: unknown;
  /** Every answer since the last reset, as they arrived. */
  widgetDataList: readonly unknown[];
  /** What could not be read since then. */
  failedRequests: readonly WidgetDataRequest[];
}

const noData: WidgetDataState = { status: 'INIT', widgetDataList: [], failedRequests: [] };

export const getWidgetDataReducer = reducerOf(noData, on => {
  // Asking for a widget again takes its old failures off the list, whatever datapoint they were
  // about.
  on(Widget.fetchWidgetData, (state, { payload }) => ({
    ...state,
    status: 'PROGRESS',
    failedRequests: state.failedRequests.filter(({ widgetUuid }) => widgetUuid !== payload.widgetUuid),
  }));
  // Copies the list instead of pushing, so selectors see a new reference. The status tells only
  // the latest event, even when other widgets are still loading.
  on(Widget.fetchWidgetDataSuccess, ({ widgetDataList, failedRequests }, { response }) => ({
    failedRequests,
    status: 'SUCCESS',
    data: response,
    widgetDataList: [...widgetDataList, response],
  }));
  on(Widget.fetchWidgetDataFailure, (state, { request }) => ({
    ...state,
    status: 'ERROR',
    failedRequests: [...state.failedRequests, request],
  }));
  on(Widget.fetchWidgetDataReset, () => noData);
});
