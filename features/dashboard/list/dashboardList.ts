// The dashboards of the user's role, and which of them is chosen.
import { due, key, list, listOf, text } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import type { FetchStatus } from '@/core/reducer';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import { organisationLeft } from '@/core/sagas/resetTypes';
import { OrgSelectActions } from '@/features/organisation/public';
import { type DashboardRecord, DashboardUUIDAlias } from '../types';

/**
 * Shared start of the action types: `_SUCCESS` makes it
 * `FEATURES/DASHBOARD/DASHBOARD_LIST_SUCCESS`.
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
const Actions = DashboardListActions;

export const DashboardListActionTypes = {
  DASHBOARD_LIST_PROGRESS: Actions.getDashboardList.type,
  DASHBOARD_LIST_SUCCESS: Actions.handleGetDashboardListSuccess.type,
  DASHBOARD_LIST_FAILURE: Actions.handleGetDashboardListFailure.type,
  DASHBOARD_LIST_UPDATE: Actions.handleDashboardListUpdate.type,
  DASHBOARD_LIST_RESET_STATE: Actions.resetState.type,
  DASHBOARD_LIST_UPDATE_DEFAULT_DASHBOARD: Actions.updateDefaultDashboardInDashboardList.type,
  DASHBOARD_LIST_UPDATE_SELECTED_DASHBOARD_UUID: Actions.updateSelectedDashboardUUID.type,
} as const;

/**
 * `byName` calls `localeCompare` on the name, so a record without one would break the sort; `--`
 * is given as the fallback.
 */
const dashboard = { dashboard_uuid: key(text), name: due(text, '--'), role_uuids: list(text) };

/**
 * The role is part of the path, so a change of role needs a new request even within the same
 * organisation.
 */
export const getDashboards = async ({ slug, role_uuid }: { slug: string; role_uuid: string }) =>
  listOf<DashboardRecord>(await httpGet(`orgs/${slug}/dashboard/dashboard_type/${role_uuid}`), dashboard);

/**
 * Requests wait 200 ms and a newer one replaces the one waiting: asked at 0 and again at 100 ms,
 * only the second goes out, at 300 ms. This spares requests for slug and role pairs that are about
 * to change.
 */
const dashboards = question({
  asks: Actions.getDashboardList,
  answers: Actions.handleGetDashboardListSuccess,
  fails: Actions.handleGetDashboardListFailure,
  forgets: Actions.resetState,
  send: ({ payload }) => getDashboards(payload),
  // The type of the request serves as the name of its spinner.
  spinner: () => Actions.getDashboardList.type,
  tells: reasonOf,
  settleMs: 200,
});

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

/**
 * Has neither slug nor choice, so a handler that returns to it must add back whatever should
 * survive.
 */
const initial: DashboardListState = { status: 'INIT', dashboardListData: [], choices: 0 };
/**
 * The slice takes its starting values without a status, while the handlers below still need the
 * whole of `initial`.
 */
const { status: _, ...start } = initial;

const byName = (a: DashboardRecord, b: DashboardRecord) => a.name.localeCompare(b.name);

/** The answer to the user's choice may come when another organisation's list is on screen. */
const withDefault = (dashboards: readonly DashboardRecord[], uuid: string) =>
  dashboards.some(({ dashboard_uuid }) => dashboard_uuid === uuid)
    ? dashboards.map(entry => ({ ...entry, is_default: entry.dashboard_uuid === uuid }))
    : dashboards;

export const watchDashboardListSaga = dashboards.watch;
/**
 * The second argument turns an answer into state. It sorts a copy, because `sort` works in place
 * and would otherwise reorder the action's own payload.
 */
export const dashboardListReducer = dashboards.slice(
  start as Omit<DashboardListState, 'status'>,
  ({ payload }) => ({ dashboardListData: [...payload].sort(byName) }),
  on => {
    // Empties the list but keeps the choice, so a dashboard chosen before the list arrives is
    // still chosen afterwards. The slug noted here is what `switchOrg` compares with.
    on(Actions.getDashboardList, (state, { payload: { slug } }) => ({
      ...state,
      slug,
      status: 'PROGRESS',
      dashboardListData: [],
    }));
    // Replaces only the entry with this id and leaves the other objects as they are. An id that is
    // not in the list changes no entry.
    on(Actions.handleDashboardListUpdate, (state, { payload: { dashboard_uuid, name } }) => ({
      ...state,
      dashboardListData: state.dashboardListData.map(entry =>
        entry.dashboard_uuid === dashboard_uuid ? { ...entry, name } : entry,
      ),
    }));
    // With `a` as default, the payload `b` clears `a` and marks `b` in one step. An id from
    // another list leaves the marks alone.
    on(Actions.updateDefaultDashboardInDashboardList, (state, { payload }) => ({
      ...state,
      dashboardListData: withDefault(state.dashboardListData, payload),
    }));
    // Choosing `d` twice leaves the same id but takes `choices` from 0 to 2, so the second choice
    // can still be noticed. The id is not checked against the list, which may not be loaded yet.
    on(Actions.updateSelectedDashboardUUID, (state, { payload }) => ({
      ...state,
      selectedDashboardUUID: payload,
      choices: state.choices + 1,
    }));
    // Keeps the chosen dashboard, since a link may already have chosen one of the new organisation. The old choice is
    // dropped by `switchOrg`.
    on([Actions.resetState, organisationLeft], ({ selectedDashboardUUID, choices }) => ({
      ...initial,
      selectedDashboardUUID,
      choices,
    }));
    // Drops what belongs to the old organisation. `choices` is carried over, so the count does not
    // fall back to a number already seen.
    on(OrgSelectActions.switchOrg, (state, { payload }) => {
      const { selectedDashboardUUID: selected, choices, slug } = state;
      // Switching to the organisation already asked for changes nothing. Before a first request
      // the slug is undefined, so a switch then does reset the state.
      if (payload.slug === slug) return state;
      // The list view exists in each organisation, unlike a single dashboard's id, so this choice
      // alone stays valid.
      const isList = selected === DashboardUUIDAlias.DASHBOARD_LIST;
      // Spreading `false` adds nothing: after a switch from `acme` to `beta`, a chosen `d` leaves
      // no `selectedDashboardUUID` at all.
      return { ...initial, choices, ...(isList && { selectedDashboardUUID: selected }) };
    });
  },
);
