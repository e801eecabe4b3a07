/*
 * Runs the widget fetch for the newest request: `takeLatest` cancels one still running, and the
 * reset action is named as outdating it.
 */
import { takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { DashboardItemsActions as Actions } from './actions';
import { dashboardItemsFailed, getDashboardItemsData } from './fetchDashboardItems';

export function* watchdashboardItemsSaga() {
  const options = { outdatedBy: [Actions.resetState.type], onError: dashboardItemsFailed };
  yield* takeLatest(Actions.getDashboardItems.type, safeSaga(getDashboardItemsData, options));
}
