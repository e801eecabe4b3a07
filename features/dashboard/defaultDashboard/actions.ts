import { action } from '@/core/sagas/operation';

const base = 'FEATURES/DASHBOARD/SET_DEFAULT_DASHBOARD';

export const SetDefaultDashboardActions = {
  setDefaultDashboard: action(`${base}_PROGRESS`, (payload: { slug: string; dashboardUuid: string }) => ({ payload })),
  setDefaultDashboardSuccess: action(`${base}_SUCCESS`, (payload: object) => ({ payload })),
  setDefaultDashboardFailure: action(`${base}_FAILURE`, (payload: unknown) => ({ payload })),
  resetState: action(`${base}_RESET_STATE`, () => ({ payload: false as const })),
};

export const SetDefaultDashboardActionTypes = {
  SET_DEFAULT_DASHBOARD_PROGRESS: SetDefaultDashboardActions.setDefaultDashboard.type,
  SET_DEFAULT_DASHBOARD_SUCCESS: SetDefaultDashboardActions.setDefaultDashboardSuccess.type,
  SET_DEFAULT_DASHBOARD_FAILURE: SetDefaultDashboardActions.setDefaultDashboardFailure.type,
  SET_DEFAULT_DASHBOARD_RESET_STATE: SetDefaultDashboardActions.resetState.type,
} as const;
