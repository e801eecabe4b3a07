// What the picture of a machine needs of the dashboards: its alarms.
import { action } from '@/core/sagas/operation';

/**
 * What a dashboard request answers with. The widget_uuid of an entry is what a later widget
 * request needs as its widgetUUID, so an entry without one can't be followed up.
 */
export interface AssetDashboard {
  widgets?: { widget_type: string; widget_uuid?: string }[];
}

/** An alarm of a machine, as its widget has it. */
export interface AssetAlarm {
  status: string;
  created: number;
  severity: string;
  /**
   * The only field of an alarm that gets a shape of its own, a list of ids, when the answer is
   * read.
   */
  device_ids?: number[];
  anomaly?: string;
  diagnosis?: string;
  analyst_diagnosis?: string;
  recommendation?: string;
  analyst_recommendation?: string;
}

/**
 * The answer of one widget. An empty list is a valid answer and differs from the null that the
 * state holds while nothing has arrived.
 */
export interface AssetWidgetData {
  data?: AssetAlarm[];
}

/**
 * Common start of the four types below; each adds its own ending, so the request's type ends in
 * FETCH_ASSET_DASHBOARD_PROGRESS.
 */
const dashboardBase = 'FEATURES/DASHBOARD/ASSET_DASHBOARD/FETCH_ASSET_DASHBOARD';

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
 * Read from the creators instead of being typed again, so that a changed prefix or ending reaches
 * both.
 */
export const FetchAssetDashboardActionTypes = {
  FETCH_ASSET_DASHBOARD_PROGRESS: FetchAssetDashboardActions.fetchAssetDashboardData.type,
  FETCH_ASSET_DASHBOARD_SUCCESS: FetchAssetDashboardActions.fetchAssetDashboardDataSuccess.type,
  FETCH_ASSET_DASHBOARD_FAILURE: FetchAssetDashboardActions.fetchAssetDashboardDataFailure.type,
  FETCH_ASSET_DASHBOARD_RESET: FetchAssetDashboardActions.resetFetchAssetDashboardData.type,
} as const;

const widgetBase = 'FEATURES/DASHBOARD/ASSET_WIDGET/FETCH_ASSET_WIDGET';

/**
 * The request carries assetPath not only for the query: the state also keeps it, to tell which
 * machine the alarms belong to.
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

export const FetchAssetWidgetActionTypes = {
  FETCH_ASSET_WIDGET_PROGRESS: FetchAssetWidgetActions.fetchAssetWidgetData.type,
  FETCH_ASSET_WIDGET_SUCCESS: FetchAssetWidgetActions.fetchAssetWidgetDataSuccess.type,
  FETCH_ASSET_WIDGET_FAILURE: FetchAssetWidgetActions.fetchAssetWidgetDataFailure.type,
  FETCH_ASSET_WIDGET_RESET: FetchAssetWidgetActions.resetFetchAssetWidgetData.type,
} as const;
