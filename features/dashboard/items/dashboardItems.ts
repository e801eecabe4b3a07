// The widgets of one dashboard.
import { due, dueRecord, list, record, recordOf, text } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import { deepEqual } from '@/core/utils/deep';
import { deleteDashboardItemActions } from '../editing/items';
import type { DashboardItemsAnswer } from '../types';

const base = 'FEATURES/DASHBOARD/DASHBOARD_ITEMS';

interface OfDashboard {
  slug: string;
  dashboard_uuid: string;
}

export const DashboardItemsActions = {
  getDashboardItems: action(`${base}_PROGRESS`, (payload: OfDashboard) => ({ payload })),
  handleGetDashboardItemsSuccess: action(`${base}_SUCCESS`, (payload: DashboardItemsAnswer) => ({ payload })),
  handleGetDashboardItemsFailure: action(`${base}_FAILURE`, (payload: unknown) => ({ payload })),
  resetState: action(`${base}_RESET_STATE`, () => ({ payload: false as const })),
};
const Actions = DashboardItemsActions;

export const DashboardItemsActionTypes = {
  DASHBOARD_ITEMS_PROGRESS: Actions.getDashboardItems.type,
  DASHBOARD_ITEMS_SUCCESS: Actions.handleGetDashboardItemsSuccess.type,
  DASHBOARD_ITEMS_FAILURE: Actions.handleGetDashboardItemsFailure.type,
  DASHBOARD_ITEMS_RESET_STATE: Actions.resetState.type,
} as const;

/**
 * Entries of `positionMeta` pass through as they came, because `place => place` hands back its
 * argument unchanged.
 */
const config = dueRecord({
  title: text,
  type: text,
  dataConfig: record({}),
  viewConfig: record({ type: text, chartType: text, chartSettings: record({}), positionMeta: list(place => place) }),
});

/**
 * Slug and dashboard id form the path, and the answer is shaped before anyone sees it. A failed
 * `httpGet` rejects this promise too, since nothing is caught here.
 */
export const getItems = async ({ slug, dashboard_uuid }: OfDashboard) =>
  recordOf<DashboardItemsAnswer>(await httpGet(`orgs/${slug}/dashboard/${dashboard_uuid}/dashboard_items`), {
    dashboard_items: due(list(record({ config })), []),
  });

/**
 * Ties the request to its possible outcomes once; the saga and the reducer below are both taken
 * from this object.
 */
const items = question({
  asks: Actions.getDashboardItems,
  answers: Actions.handleGetDashboardItemsSuccess,
  fails: Actions.handleGetDashboardItemsFailure,
  forgets: Actions.resetState,
  send: ({ payload }) => getItems(payload),
});

interface Kept {
  /** An empty list until they have come. */
  dashboardItemsData: DashboardItemsAnswer | readonly never[];
  /** The dashboard that was asked for last. */
  dashboardUUID?: string;
}

/**
 * The empty list held before an answer has no `dashboard_items` key, so this gives undefined then.
 * A dashboard that was read and has no widgets gives `[]`, which lets callers tell the two apart.
 */
export const itemsOf = ({ dashboardItemsData: data }: Kept) =>
  'dashboard_items' in data ? data.dashboard_items : undefined;

const without = (answer: DashboardItemsAnswer, uuid: string): DashboardItemsAnswer => {
  // Only the first match goes: removing `b` from `a, b, b` finds place 1 and leaves `a, b`. An
  // unknown id gives -1, which equals no index, so the list keeps its entries.
  const place = answer.dashboard_items.findIndex(({ dashboard_item_uuid }) => dashboard_item_uuid === uuid);
  return { ...answer, dashboard_items: answer.dashboard_items.filter((_, index) => index !== place) };
};

export const watchdashboardItemsSaga = items.watch;
/**
 * No function for the answer is passed as second argument, because the success handler below has
 * to compare the answer with the old state first.
 */
export const dashboardItemsReducer = items.slice({ dashboardItemsData: [] } as Kept, undefined, on => {
  // Builds the state anew instead of spreading the old one, so widgets of the previous dashboard
  // are gone at once. With the status at `PROGRESS`, the comparison in the success handler fails
  // and the next answer is stored.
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
  // The payload is the id of the deleted widget. Before any widgets have come there is nothing to
  // take it from, and the state object stays the same.
  on(deleteDashboardItemActions.deleteDashboardItemSuccess, (state, { payload }) =>
    'dashboard_items' in state.dashboardItemsData
      ? { ...state, status: 'SUCCESS', dashboardItemsData: without(state.dashboardItemsData, payload) }
      : state,
  );
});
