/*
 * Holds the dashboard and the widget data in two independent slices, each with a status beside its
 * content. Content is present only with SUCCESS; the other handlers set it to null.
 */
import { type FetchStatus, reducerOf } from '@/core/reducer';
import {
  FetchAssetDashboardActions as Dashboard,
  FetchAssetWidgetActions as Widget,
  type AssetDashboard,
  type AssetWidgetData,
} from './actions';

const noDashboard: { status: FetchStatus; assetDashboard: AssetDashboard | null } = {
  status: 'INIT',
  assetDashboard: null,
};

export const assetDashboard = reducerOf(noDashboard, on => {
  // Starting a fetch drops the old dashboard, so a previous machine's data is not shown while the
  // new one loads.
  on(Dashboard.fetchAssetDashboardData, () => ({ status: 'PROGRESS', assetDashboard: null }));
  on(Dashboard.fetchAssetDashboardSuccess, (_, { payload }) => ({ status: 'SUCCESS', assetDashboard: payload }));
  on(Dashboard.fetchAssetDashboardFailure, () => ({ status: 'ERROR', assetDashboard: null }));
  // Returns to INIT, which keeps "not asked yet" apart from ERROR, though the content is null in
  // both.
  on(Dashboard.resetFetchAssetDashboardData, () => noDashboard);
});

const noWidget: { status: FetchStatus; widgetData: AssetWidgetData | null } = { status: 'INIT', widgetData: null };

export const assetWidget = reducerOf(noWidget, on => {
  on(Widget.fetchAssetWidgetData, () => ({ status: 'PROGRESS', widgetData: null }));
  on(Widget.fetchAssetWidgetSuccess, (_, { payload }) => ({ status: 'SUCCESS', widgetData: payload }));
  on(Widget.fetchAssetWidgetFailure, () => ({ status: 'ERROR', widgetData: null }));
  on(Widget.resetFetchAssetWidgetData, () => noWidget);
});
