/*
 * Connects the fetch actions to their workers, naming for each the reset that makes its answers
 * outdated.
 */
import { takeEvery, takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { GetSensorDashboardActions as Dashboard, GetWidgetDataActions as Widget } from './actions';
import { fetchSensorDashboard, fetchWidgetData, sensorDashboardFailed, widgetDataFailed } from './fetch';

export function* watchGetSensorDashboardSaga() {
  const { type } = Dashboard.fetchSensorDashboard;
  const options = {
    progressId: type,
    showProgress: true,
    showAPIErrorToast: true,
    outdatedBy: [Dashboard.fetchSensorDashboardReset.type],
    onError: sensorDashboardFailed,
  };
  // `takeLatest` cancels a load still running, as only one dashboard is shown.
  yield* takeLatest(type, safeSaga(fetchSensorDashboard, options));
}

export function* watchGetWidgetDataSaga() {
  const { type } = Widget.fetchWidgetData;
  // Each period of time begins with a reset: answers about the one before must not join it.
  const options = {
    progressId: type,
    showAPIErrorToast: true,
    outdatedBy: [Widget.fetchWidgetDataReset.type],
    onError: widgetDataFailed,
  };
  // `takeEvery` is needed because widgets load side by side; `takeLatest` would cancel all but the
  // last one.
  yield* takeEvery(type, safeSaga(fetchWidgetData, options));
}
