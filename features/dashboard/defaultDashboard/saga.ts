import { call, put, takeLatest } from 'typed-redux-saga';
import { httpPost, safeSaga, toast } from '@/core/http';
import { DashboardListActions } from '../list/actions';
import { SetDefaultDashboardActions as Actions } from './actions';

type Request = ReturnType<typeof Actions.setDefaultDashboard>;

const saveDefault = ({ slug, dashboardUuid }: Request['payload']) =>
  httpPost<object>(`orgs/${slug}/user_dashboard`, { dashboard_uuid: dashboardUuid });

function* setDefault({ payload }: Request) {
  yield* put(Actions.setDefaultDashboardSuccess(yield* call(saveDefault, payload)));
  yield* put(toast({ title: '', message: 'User dashboard set default successfully', kind: 'success' }));
  yield* put(DashboardListActions.updateDefaultDashboardInDashboardList(payload.dashboardUuid));
}

function* setDefaultFailed(error: unknown) {
  yield* put(Actions.setDefaultDashboardFailure(error));
  return yield* put(toast({ title: '', message: 'User dashboard could not be set', kind: 'error' }));
}

export function* watchsetDefaultDashboardSaga() {
  const { type } = Actions.setDefaultDashboard;
  yield* takeLatest(type, safeSaga(setDefault, { progressId: type, showProgress: true, onError: setDefaultFailed }));
}
