// What the picture of a machine needs of the dashboards: its alarms.
import { id, key, list, record, recordOf, text } from '@/core/api/shape';
import { failureText, serverMessage } from '@/core/utils/serverMessage';
import { httpGet } from '@/core/api/verbs';
import { question } from '@/core/sagas/cloud';
import { action, madeBy } from '@/core/sagas/operation';

interface AssetDashboard {
  widgets?: { widget_type: string; widget_uuid?: string }[];
}

/** An alarm of a machine, as its widget has it. */
export interface AssetAlarm {
  status: string;
  created: number;
  severity: string;
  device_ids?: number[];
  anomaly?: string;
  diagnosis?: string;
  analyst_diagnosis?: string;
  recommendation?: string;
  analyst_recommendation?: string;
}

interface AssetWidgetData {
  data?: AssetAlarm[];
}

const dashboardBase = 'FEATURES/DASHBOARD/ASSET_DASHBOARD/FETCH_ASSET_DASHBOARD';

/**
 * These four drive the `dashboard` question below: the first starts a request, the next two end it
 * and the last one drops it. The failure's text is optional because a server may refuse without a
 * word.
 */
export const FetchAssetDashboardActions = {
  fetchAssetDashboardData: action(`${dashboardBase}_PROGRESS`, (slug: string, dashboardType: string) => ({
    slug,
    dashboardType,
  })),
  fetchAssetDashboardDataSuccess: action(`${dashboardBase}_SUCCESS`, (response: AssetDashboard) => ({ response })),
  /** Carries what the server said, if it said anything. */
  fetchAssetDashboardDataFailure: action(`${dashboardBase}_FAILURE`, (error?: string) => ({ error })),
  resetFetchAssetDashboardData: action(`${dashboardBase}_RESET`),
};
/**
 * A short name for the same object, used inside this module; the long one is for importers.
 */
const Dashboard = FetchAssetDashboardActions;

export const FetchAssetDashboardActionTypes = {
  FETCH_ASSET_DASHBOARD_PROGRESS: Dashboard.fetchAssetDashboardData.type,
  FETCH_ASSET_DASHBOARD_SUCCESS: Dashboard.fetchAssetDashboardDataSuccess.type,
  FETCH_ASSET_DASHBOARD_FAILURE: Dashboard.fetchAssetDashboardDataFailure.type,
  FETCH_ASSET_DASHBOARD_RESET: Dashboard.resetFetchAssetDashboardData.type,
} as const;

const widgetBase = 'FEATURES/DASHBOARD/ASSET_WIDGET/FETCH_ASSET_WIDGET';

/**
 * Same pattern as for the dashboard. The widget's request also names the machine by assetPath,
 * which ends up both in the query and in the state.
 */
export const FetchAssetWidgetActions = {
  fetchAssetWidgetData: action(`${widgetBase}_PROGRESS`, (slug: string, widgetUUID: string, assetPath: string) => ({
    slug,
    widgetUUID,
    assetPath,
  })),
  fetchAssetWidgetDataSuccess: action(`${widgetBase}_SUCCESS`, (response: AssetWidgetData) => ({ response })),
  fetchAssetWidgetDataFailure: action(`${widgetBase}_FAILURE`, (error?: string) => ({ error })),
  resetFetchAssetWidgetData: action(`${widgetBase}_RESET`),
};
const Widget = FetchAssetWidgetActions;

export const FetchAssetWidgetActionTypes = {
  FETCH_ASSET_WIDGET_PROGRESS: Widget.fetchAssetWidgetData.type,
  FETCH_ASSET_WIDGET_SUCCESS: Widget.fetchAssetWidgetDataSuccess.type,
  FETCH_ASSET_WIDGET_FAILURE: Widget.fetchAssetWidgetDataFailure.type,
  FETCH_ASSET_WIDGET_RESET: Widget.resetFetchAssetWidgetData.type,
} as const;

/**
 * Ties the dashboard's actions to its request. By default the failure would not be built from the
 * raw error, so madeBy picks the third argument and leaves the told text and the request unused.
 * serverMessage's empty result becomes undefined through `||`: a refusal with 'No such type' gives
 * that text as the failure's error, and one without words gives none.
 */
const dashboard = question({
  asks: Dashboard.fetchAssetDashboardData,
  answers: Dashboard.fetchAssetDashboardDataSuccess,
  fails: madeBy(Dashboard.fetchAssetDashboardDataFailure, (_told: string, _request: unknown, error: unknown) =>
    Dashboard.fetchAssetDashboardDataFailure(serverMessage(error) || undefined),
  ),
  forgets: Dashboard.resetFetchAssetDashboardData,
  // For slug 'acme' and type 'asset_dashboard' this asks
  // orgs/acme/generic_dashboard?dashboard_type=asset_dashboard.
  send: async ({ slug, dashboardType }) => {
    const answer = await httpGet(`orgs/${slug}/generic_dashboard?dashboard_type=${dashboardType}`);
    // key(text) makes widget_uuid decide whether an entry counts: of two widgets where one has no
    // widget_uuid, only the other stays in the list.
    return recordOf<AssetDashboard>(answer, { widgets: list(record({ widget_uuid: key(text) })) });
  },
  // The sentence for the user, unlike the bare server text in the failure action: 'Error while
  // fetching asset dashboard: No such type. Please try again.'
  tells: error => failureText(error, 'fetching asset dashboard'),
});

/**
 * Works as the dashboard's question does, with a reset of its own, so one can be dropped without
 * touching the other.
 */
const widget = question({
  asks: Widget.fetchAssetWidgetData,
  answers: Widget.fetchAssetWidgetDataSuccess,
  fails: madeBy(Widget.fetchAssetWidgetDataFailure, (_told: string, _request: unknown, error: unknown) =>
    Widget.fetchAssetWidgetDataFailure(serverMessage(error) || undefined),
  ),
  forgets: Widget.resetFetchAssetWidgetData,
  send: async ({ slug, widgetUUID, assetPath }) => {
    const query = `widget_uuid=${widgetUUID}&asset_path=${assetPath}`;
    const answer = await httpGet(`orgs/${slug}/generic_dashboard_widget/data?${query}`);
    // An empty data list passes through as it is and still counts as a success.
    return recordOf<AssetWidgetData>(answer, { data: list(record({ device_ids: list(id) })) });
  },
  tells: error => failureText(error, 'fetching asset widget'),
});

/**
 * Both calls run in order in one saga, so the first watch has to return once its listener is set
 * up; if it blocked, widget requests would find nobody listening.
 */
export function* watchAssetImageData() {
  yield* dashboard.watch();
  yield* widget.watch();
}

/**
 * Lists just what the answer fills in; null stands for no answer yet. The widget's handler below
 * sets a status too, so that field comes with the slice.
 */
export const assetDashboard = dashboard.slice<{ assetDashboard: AssetDashboard | null }>(
  { assetDashboard: null },
  ({ response }) => ({ assetDashboard: response }),
);

interface AssetWidgetState {
  widgetData: AssetWidgetData | null;
  /** The machine that the data belong to. */
  assetPath?: string;
}

/**
 * The extra handler replaces the whole state when a request starts. Alarms of the machine looked
 * at before disappear at once, and assetPath already names the new one while its data are still on
 * their way.
 */
export const assetWidget = widget.slice<AssetWidgetState>(
  { widgetData: null },
  ({ response }) => ({ widgetData: response }),
  on => on(Widget.fetchAssetWidgetData, (_, { assetPath }) => ({ status: 'PROGRESS', widgetData: null, assetPath })),
);
