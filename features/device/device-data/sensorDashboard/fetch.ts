/*
 * Does the reading for the dashboard and its widgets: each worker calls the service and puts the
 * answer as a success. Errors are not caught here but leave the worker, and the two failure sagas
 * turn them into messages.
 */
import { call, put } from 'typed-redux-saga';
import { GetSensorDashboardActions as Dashboard, GetWidgetDataActions as Widget } from './actions';
import { getSensorDashboardApi, getWidgetDataApi } from './requests';

export function* fetchSensorDashboard({ payload }: ReturnType<typeof Dashboard.fetchSensorDashboard>) {
  const dashboard = yield* call(getSensorDashboardApi, payload.slug, payload.deviceType);
  yield* put(Dashboard.fetchSensorDashboardSuccess(dashboard));
}

export function* sensorDashboardFailed(error: unknown) {
  yield* put(Dashboard.fetchSensorDashboardFailure(error));
}

export function* fetchWidgetData({ payload }: ReturnType<typeof Widget.fetchWidgetData>) {
  yield* put(Widget.fetchWidgetDataSuccess(yield* call(getWidgetDataApi, payload)));
}

/**
 * Takes the request from the action that started the worker, so the failure names it.
 */
export function* widgetDataFailed(error: unknown, { payload }: ReturnType<typeof Widget.fetchWidgetData>) {
  yield* put(Widget.fetchWidgetDataFailure(error, payload));
}
