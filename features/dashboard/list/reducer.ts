import { type FetchStatus, reducerOf } from '@/core/reducer';
import { OrgSelectActions } from '@/features/organisation/public';
import { type DashboardRecord, DashboardUUIDAlias } from '../types';
import { DashboardListActions as Actions } from './actions';

export interface DashboardListState {
  status: FetchStatus;
  /** By name. */
  dashboardListData: readonly DashboardRecord[];
  /** A dashboard's id, or a name that stands for one. */
  selectedDashboardUUID?: string;
  /** Raised with each choice, also when the same dashboard is chosen again. */
  choices: number;
  /** Slug of the organisation whose dashboards were asked for last. */
  slug?: string;
}

const initial: DashboardListState = { status: 'INIT', dashboardListData: [], choices: 0 };

const byName = (a: DashboardRecord, b: DashboardRecord) => a.name.localeCompare(b.name);

export const dashboardListReducer = reducerOf(initial, on => {
  on(Actions.getDashboardList, (state, { payload: { slug } }) => ({
    ...state,
    slug,
    status: 'PROGRESS',
    dashboardListData: [],
  }));
  on(Actions.handleGetDashboardListSuccess, (state, { payload }) => ({
    ...state,
    status: 'SUCCESS',
    dashboardListData: [...payload].sort(byName),
  }));
  // Keeps the chosen dashboard: it is opened if a later try brings the list.
  on(Actions.handleGetDashboardListFailure, state => ({ ...state, status: 'ERROR', dashboardListData: [] }));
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
  on(Actions.updateSelectedDashboardUUID, (state, { payload }) => ({
    ...state,
    selectedDashboardUUID: payload,
    choices: state.choices + 1,
  }));
  // Keeps the chosen dashboard, since a link may already have chosen one of the new organisation. The old choice is
  // dropped by `switchOrg`.
  on(Actions.resetState, ({ selectedDashboardUUID, choices }) => ({ ...initial, selectedDashboardUUID, choices }));
  on(OrgSelectActions.switchOrg, (state, { payload }) => {
    const { selectedDashboardUUID: selected, choices, slug } = state;
    if (payload.slug === slug) return state;
    const isList = selected === DashboardUUIDAlias.DASHBOARD_LIST;
    return { ...initial, choices, ...(isList && { selectedDashboardUUID: selected }) };
  });
});
