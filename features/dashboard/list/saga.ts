/*
 * Runs the list fetch for the newest request: `takeLatest` cancels an older one still in its
 * opening delay, so a quick series of requests costs only one call.
 */
import { takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { DashboardListActions as Actions } from './actions';
import { dashboardListFailed, getDashboardListData } from './fetchDashboardList';

export function* watchDashboardListSaga() {
  const { type } = Actions.getDashboardList;
  const options = {
    progressId: type,
    showProgress: true,
    showAPIErrorToast: true,
    outdatedBy: [Actions.resetState.type],
    onError: dashboardListFailed,
  };
  yield* takeLatest(type, safeSaga(getDashboardListData, options));
}
