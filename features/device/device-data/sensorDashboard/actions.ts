/*
 * Creates the messages that ask for, answer, fail and reset a sensor's dashboard and the data of
 * its widgets. Requests carry a `payload`, successes a `response` and failures an `error`; sagas
 * and reducers take them apart by these names. The type lists are read from the creators, so the
 * strings cannot drift apart.
 */
import { action } from '@/core/sagas/operation';
import type { GenericDashboard, WidgetDataRequest } from './types';

export const GetSensorDashboardActions = {
  fetchSensorDashboard: action(
    'FEATURES/DEVICE/SENSOR_DASHBOARD/FETCH',
    (payload: { slug: string; deviceType: string | undefined }) => ({ payload }),
  ),
  fetchSensorDashboardSuccess: action(
    'FEATURES/DEVICE/SENSOR_DASHBOARD/FETCH/SUCCESS',
    (response: GenericDashboard) => ({ response }),
  ),
  fetchSensorDashboardFailure: action('FEATURES/DEVICE/SENSOR_DASHBOARD/FETCH/FAILURE', (error: unknown) => ({
    error,
  })),
  fetchSensorDashboardReset: action('FEATURES/DEVICE/SENSOR_DASHBOARD/RESET'),
};

export const GetSensorDashboardActionTypes = {
  SENSOR_DASHBOARD_FETCH: GetSensorDashboardActions.fetchSensorDashboard.type,
  SENSOR_DASHBOARD_SUCCESS: GetSensorDashboardActions.fetchSensorDashboardSuccess.type,
  SENSOR_DASHBOARD_FAILURE: GetSensorDashboardActions.fetchSensorDashboardFailure.type,
  SENSOR_DASHBOARD_RESET: GetSensorDashboardActions.fetchSensorDashboardReset.type,
} as const;

/**
 * A widget's failure also carries its request, because several widgets load at once and the
 * reducer lists which ones failed. The dashboard's failure needs only the error.
 */
export const GetWidgetDataActions = {
  fetchWidgetData: action('FEATURES/DEVICE/WIDGET_DATA/FETCH', (payload: WidgetDataRequest) => ({ payload })),
  fetchWidgetDataSuccess: action('FEATURES/DEVICE/WIDGET_DATA/FETCH/SUCCESS', (response: unknown) => ({ response })),
  fetchWidgetDataFailure: action(
    'FEATURES/DEVICE/WIDGET_DATA/FETCH/FAILURE',
    (error: unknown, request: WidgetDataRequest) => ({ error, request }),
  ),
  fetchWidgetDataReset: action('FEATURES/DEVICE/WIDGET_DATA/RESET'),
};

/**
 * Values for code that compares type strings instead of calling the creators.
 */
export const GetWidgetDataActionTypes = {
  FETCH_WIDGET_DATA: GetWidgetDataActions.fetchWidgetData.type,
  FETCH_WIDGET_DATA_SUCCESS: GetWidgetDataActions.fetchWidgetDataSuccess.type,
  FETCH_WIDGET_DATA_FAILURE: GetWidgetDataActions.fetchWidgetDataFailure.type,
  FETCH_WIDGET_DATA_RESET: GetWidgetDataActions.fetchWidgetDataReset.type,
} as const;
