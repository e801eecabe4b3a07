/*
 * Builds the actions that carry one load of a dashboard's widgets from request to answer or error,
 * plus the reset, and reads the type strings back from the creators so that both exports agree.
 */
import { action } from '@/core/sagas/operation';
import type { DashboardItemsAnswer } from '../types';

/**
 * Joined with a suffix for each action: `_PROGRESS` gives
 * `FEATURES/DASHBOARD/DASHBOARD_ITEMS_PROGRESS`.
 */
const base = 'FEATURES/DASHBOARD/DASHBOARD_ITEMS';

export const DashboardItemsActions = {
  getDashboardItems: action(`${base}_PROGRESS`, (payload: { slug: string; dashboard_uuid: string }) => ({ payload })),
  handleGetDashboardItemsSuccess: action(`${base}_SUCCESS`, (payload: DashboardItemsAnswer) => ({ payload })),
  handleGetDashboardItemsFailure: action(`${base}_FAILURE`, (payload: unknown) => ({ payload })),
  resetState: action(`${base}_RESET_STATE`, () => ({ payload: false as const })),
};

export const DashboardItemsActionTypes = {
  DASHBOARD_ITEMS_PROGRESS: DashboardItemsActions.getDashboardItems.type,
  DASHBOARD_ITEMS_SUCCESS: DashboardItemsActions.handleGetDashboardItemsSuccess.type,
  DASHBOARD_ITEMS_FAILURE: DashboardItemsActions.handleGetDashboardItemsFailure.type,
  DASHBOARD_ITEMS_RESET_STATE: DashboardItemsActions.resetState.type,
} as const;
