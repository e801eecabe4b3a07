import { takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { isReload } from '@/core/reducer';
import { DashboardListActions as Actions } from './actions';
import { dashboardListFailed, getDashboardListData } from './fetchDashboardList';

const outdatedBy = [Actions.resetState.type];
const { type } = Actions.getDashboardList;

const read = safeSaga(getDashboardListData, {
  progressId: type,
  showProgress: true,
  showAPIErrorToast: true,
  outdatedBy,
  onError: dashboardListFailed,
});

/** Under the list that stands: a failure leaves it there. */
const readAgain = safeSaga(getDashboardListData, { outdatedBy });

export function* watchDashboardListSaga() {
  yield* takeLatest(type, function* (request: ReturnType<typeof Actions.getDashboardList>) {
    yield* (isReload(request) ? readAgain : read)(request);
  });
}
