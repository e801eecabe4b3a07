import { type FetchStatus, reducerOf } from '@/core/reducer';
import { type DashboardRecord, DashboardUUIDAlias } from '../types';
import { DashboardListActions as Actions } from './actions';

export interface DashboardListState {
  status: FetchStatus;
  /** By name. */
  dashboardListData: readonly DashboardRecord[];
  /** A dashboard's id, or a name that stands for one. */
  selectedDashboardUUID?: string;
}

const initial: DashboardListState = { status: 'INIT', dashboardListData: [] };

const byName = (a: DashboardRecord, b: DashboardRecord) => a.name.localeCompare(b.name);

export const dashboardListReducer = reducerOf(initial, on => {
  on(Actions.getDashboardList, state => ({ ...state, status: 'PROGRESS', dashboardListData: [] }));
  on(Actions.handleGetDashboardListSuccess, (state, { payload }) => ({
    ...state,
    status: 'SUCCESS',
    dashboardListData: payload.toSorted(byName),
  }));
  on(Actions.handleGetDashboardListFailure, () => ({ status: 'ERROR', dashboardListData: [] }));
  on(Actions.handleDashboardListUpdate, (state, { payload: { dashboard_uuid, name } }) => ({
    ...state,
    dashboardListData: state.dashboardListData.map(dashboard =>
      dashboard.dashboard_uuid === dashboard_uuid ? { ...dashboard, name } : dashboard,
    ),
  }));
  on(Actions.updateDefaultDashboardInDashboardList, (state, { payload }) => ({
    ...state,
    dashboardListData: state.dashboardListData.map(dashboard => ({
      ...dashboard,
      is_default: dashboard.dashboard_uuid === payload,
    })),
  }));
  on(Actions.updateSelectedDashboardUUID, (state, { payload }) => ({ ...state, selectedDashboardUUID: payload }));
  // The list itself may stay chosen, whatever organisation comes.
  on(Actions.resetState, ({ selectedDashboardUUID: selected }) =>
    selected === DashboardUUIDAlias.DASHBOARD_LIST ? { ...initial, selectedDashboardUUID: selected } : initial,
  );
});
