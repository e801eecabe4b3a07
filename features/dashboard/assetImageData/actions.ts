// What the picture of a machine needs of the dashboards: its alarms.
import { action } from '@/core/sagas/operation';

/**
 * widgets may be absent, and so may the widget_uuid of a single widget, so check both before
 * asking for widget data.
 */
export interface AssetDashboard {
  widgets?: { widget_type: string; widget_uuid?: string }[];
}

/** An alarm of a machine, as its widget has it. */
export interface AssetAlarm {
  status: string;
  created: number;
  severity: string;
  device_ids?: number[];
  /**
   * Findings are optional, and the analyst's versions are separate fields that may be there
   * without the others.
   */
  anomaly?: string;
  diagnosis?: string;
  analyst_diagnosis?: string;
  recommendation?: string;
  analyst_recommendation?: string;
}

/**
 * A missing data field is not the same as an empty list, so readers have to allow for both.
 */
export interface AssetWidgetData {
  data?: AssetAlarm[];
}

/**
 * The fetch action's type ends in PROGRESS because it does two jobs: it starts the saga and moves
 * the reducer to that status. Failure carries no payload, as the saga puts the reason in a toast.
 */
export const FetchAssetDashboardActions = {
  fetchAssetDashboardData: action(
    'FEATURES/DASHBOARD/ASSET_DASHBOARD/FETCH_ASSET_DASHBOARD_PROGRESS',
    (slug: string, dashboardType: string) => ({ payload: { slug, dashboardType } }),
  ),
  fetchAssetDashboardSuccess: action(
    'FEATURES/DASHBOARD/ASSET_DASHBOARD/FETCH_ASSET_DASHBOARD_SUCCESS',
    (payload: AssetDashboard) => ({ payload }),
  ),
  fetchAssetDashboardFailure: action('FEATURES/DASHBOARD/ASSET_DASHBOARD/FETCH_ASSET_DASHBOARD_FAILURE'),
  resetFetchAssetDashboardData: action('FEATURES/DASHBOARD/ASSET_DASHBOARD/FETCH_ASSET_DASHBOARD_RESET'),
};

/**
 * The same four steps under types of their own, so loading a widget leaves the dashboard's state
 * alone.
 */
export const FetchAssetWidgetActions = {
  fetchAssetWidgetData: action(
    'FEATURES/DASHBOARD/ASSET_WIDGET/FETCH_ASSET_WIDGET_PROGRESS',
    (slug: string, widgetUuid: string, assetPath: string) => ({ payload: { slug, widgetUuid, assetPath } }),
  ),
  fetchAssetWidgetSuccess: action(
    'FEATURES/DASHBOARD/ASSET_WIDGET/FETCH_ASSET_WIDGET_SUCCESS',
    (payload: AssetWidgetData) => ({ payload }),
  ),
  fetchAssetWidgetFailure: action('FEATURES/DASHBOARD/ASSET_WIDGET/FETCH_ASSET_WIDGET_FAILURE'),
  resetFetchAssetWidgetData: action('FEATURES/DASHBOARD/ASSET_WIDGET/FETCH_ASSET_WIDGET_RESET'),
};
