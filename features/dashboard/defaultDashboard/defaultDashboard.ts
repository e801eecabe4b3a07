// Makes a dashboard the one that opens first for this user.
import { put, takeEvery } from 'typed-redux-saga';
import { httpPost } from '@/core/api/verbs';
import { change } from '@/core/sagas/cloud';
import { action, type ActionOf, madeBy } from '@/core/sagas/operation';
import { DashboardListActions } from '../list/dashboardList';

const base = 'FEATURES/DASHBOARD/SET_DEFAULT_DASHBOARD';

interface Choice {
  slug: string;
  dashboardUuid: string;
}

export const SetDefaultDashboardActions = {
  setDefaultDashboard: action(`${base}_PROGRESS`, (payload: Choice) => ({ payload })),
  setDefaultDashboardSuccess: action(`${base}_SUCCESS`, (payload: unknown, dashboardUuid?: string) => ({
    payload,
    dashboardUuid,
  })),
  setDefaultDashboardFailure: action(`${base}_FAILURE`, (payload: unknown) => ({ payload })),
  resetState: action(`${base}_RESET_STATE`, () => ({ payload: false as const })),
};
const Actions = SetDefaultDashboardActions;

export const SetDefaultDashboardActionTypes = {
  SET_DEFAULT_DASHBOARD_PROGRESS: Actions.setDefaultDashboard.type,
  SET_DEFAULT_DASHBOARD_SUCCESS: Actions.setDefaultDashboardSuccess.type,
  SET_DEFAULT_DASHBOARD_FAILURE: Actions.setDefaultDashboardFailure.type,
  SET_DEFAULT_DASHBOARD_RESET_STATE: Actions.resetState.type,
} as const;

const choice = change({
  asks: Actions.setDefaultDashboard,
  answers: madeBy(
    Actions.setDefaultDashboardSuccess,
    (answer: unknown, { payload }: ActionOf<typeof Actions.setDefaultDashboard>) =>
      Actions.setDefaultDashboardSuccess(answer, payload.dashboardUuid),
  ),
  fails: Actions.setDefaultDashboardFailure,
  forgets: Actions.resetState,
  send: ({ payload: { slug, dashboardUuid } }) =>
    httpPost(`orgs/${slug}/user_dashboard`, { dashboard_uuid: dashboardUuid }),
  spinner: () => Actions.setDefaultDashboard.type,
  done: () => ({ title: '', message: 'User dashboard set default successfully' }),
  tells: () => ({ title: '', message: 'User dashboard could not be set' }),
});

function* showInList({ dashboardUuid }: ActionOf<typeof Actions.setDefaultDashboardSuccess>) {
  if (dashboardUuid) yield* put(DashboardListActions.updateDefaultDashboardInDashboardList(dashboardUuid));
}

export function* watchsetDefaultDashboardSaga() {
  yield* takeEvery(Actions.setDefaultDashboardSuccess.type, showInList);
  yield* choice.watch();
}

export const setDefaultDashboardReducer = choice.slice({ setDefaultDashboardData: {} as unknown }, ({ payload }) => ({
  setDefaultDashboardData: payload,
}));
