/*
 * Builds the actions for loading the list of dashboards and for changing it afterwards without a
 * new read. The request leads to a success with the records or a failure with the error. Renaming,
 * moving the default and choosing a dashboard are separate actions that the list's reducer applies
 * to what it already holds.
 */
import { action } from '@/core/sagas/operation';
import type { DashboardRecord } from '../types';

/**
 * `_UPDATE` is also the beginning of longer suffixes such as `_UPDATE_DEFAULT_DASHBOARD`, so types
 * have to be compared whole, not by prefix.
 */
const base = 'FEATURES/DASHBOARD/DASHBOARD_LIST';

export const DashboardListActions = {
  getDashboardList: action(`${base}_PROGRESS`, (payload: { slug: string; role_uuid: string }) => ({ payload })),
  handleGetDashboardListSuccess: action(`${base}_SUCCESS`, (payload: readonly DashboardRecord[]) => ({ payload })),
  handleGetDashboardListFailure: action(`${base}_FAILURE`, (payload: unknown) => ({ payload })),
  handleDashboardListUpdate: action(`${base}_UPDATE`, (payload: Pick<DashboardRecord, 'dashboard_uuid' | 'name'>) => ({
    payload,
  })),
  resetState: action(`${base}_RESET_STATE`, () => ({ payload: false as const })),
  updateDefaultDashboardInDashboardList: action(`${base}_UPDATE_DEFAULT_DASHBOARD`, (payload: string) => ({ payload })),
  /** Or one of the names that stand for a dashboard. */
  updateSelectedDashboardUUID: action(`${base}_UPDATE_SELECTED_DASHBOARD_UUID`, (payload: string) => ({ payload })),
};

/**
 * Read from the creators, so a changed suffix above reaches users of this table too.
 */
export const DashboardListActionTypes = {
  DASHBOARD_LIST_PROGRESS: DashboardListActions.getDashboardList.type,
  DASHBOARD_LIST_SUCCESS: DashboardListActions.handleGetDashboardListSuccess.type,
  DASHBOARD_LIST_FAILURE: DashboardListActions.handleGetDashboardListFailure.type,
  DASHBOARD_LIST_UPDATE: DashboardListActions.handleDashboardListUpdate.type,
  DASHBOARD_LIST_RESET_STATE: DashboardListActions.resetState.type,
  DASHBOARD_LIST_UPDATE_DEFAULT_DASHBOARD: DashboardListActions.updateDefaultDashboardInDashboardList.type,
  DASHBOARD_LIST_UPDATE_SELECTED_DASHBOARD_UUID: DashboardListActions.updateSelectedDashboardUUID.type,
} as const;
