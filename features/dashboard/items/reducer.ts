/*
 * Keeps the widgets of the dashboard asked for last, together with the state of their loading. A
 * request empties the list and notes the dashboard, then a success or failure settles the status.
 * Deleting a widget edits the loaded answer in place of a new read.
 */
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { deepEqual } from '@/core/utils/deep';
import { deleteDashboardItemActions } from '../editing/items';
import type { DashboardItemsAnswer } from '../types';
import { DashboardItemsActions as Actions } from './actions';

interface DashboardItemsState {
  status: FetchStatus;
  /** An empty list until they have come. */
  dashboardItemsData: DashboardItemsAnswer | readonly never[];
  /** The dashboard that was asked for last. */
  dashboardUUID?: string;
}

const initial: DashboardItemsState = { status: 'INIT', dashboardItemsData: [] };

export const itemsOf = ({ dashboardItemsData: data }: DashboardItemsState) =>
  'dashboard_items' in data ? data.dashboard_items : undefined;

const without = (answer: DashboardItemsAnswer, uuid: string): DashboardItemsAnswer => {
  // An unknown id gives -1, which matches no index, so nothing is removed. With duplicates only
  // the first goes.
  const place = answer.dashboard_items.findIndex(({ dashboard_item_uuid }) => dashboard_item_uuid === uuid);
  return { ...answer, dashboard_items: answer.dashboard_items.filter((_, index) => index !== place) };
};

export const dashboardItemsReducer = reducerOf(initial, on => {
  on(Actions.getDashboardItems, (_, { payload }) => ({
    status: 'PROGRESS',
    dashboardItemsData: [],
    dashboardUUID: payload.dashboard_uuid,
  }));
  // Widgets that are read again and still the same keep their charts.
  on(Actions.handleGetDashboardItemsSuccess, (state, { payload }) =>
    state.status === 'SUCCESS' && deepEqual(state.dashboardItemsData, payload)
      ? state
      : { ...state, status: 'SUCCESS', dashboardItemsData: payload },
  );
  // Empties the widgets but keeps `dashboardUUID`, so the state still tells which dashboard
  // failed.
  on(Actions.handleGetDashboardItemsFailure, state => ({ ...state, status: 'ERROR', dashboardItemsData: [] }));
  // Unlike a failure, this also forgets `dashboardUUID`, which `initial` does not have.
  on(Actions.resetState, () => initial);
  on(deleteDashboardItemActions.deleteDashboardItemSuccess, (state, { payload }) =>
    'dashboard_items' in state.dashboardItemsData
      ? { ...state, status: 'SUCCESS', dashboardItemsData: without(state.dashboardItemsData, payload) }
      : state,
  );
});
