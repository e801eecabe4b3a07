/*
 * Keeps the latest dashboard and the latest widget answer, each with the status of its request.
 * Starting or failing a request empties the data, so what is held always goes with a SUCCESS
 * status. A reset brings back the initial object itself.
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
  on(Dashboard.fetchAssetDashboardData, () => ({ status: 'PROGRESS', assetDashboard: null }));
  on(Dashboard.fetchAssetDashboardDataSuccess, (_, { response }) => ({ status: 'SUCCESS', assetDashboard: response }));
  on(Dashboard.fetchAssetDashboardDataFailure, () => ({ status: 'ERROR', assetDashboard: null }));
  on(Dashboard.resetFetchAssetDashboardData, () => noDashboard);
});

interface AssetWidgetState {
  status: FetchStatus;
  widgetData: AssetWidgetData | null;
  /** The machine that the data belong to. */
  assetPath?: string;
}

const noWidget: AssetWidgetState = { status: 'INIT', widgetData: null };

/**
 * The state remembers whose alarms it holds, so success and failure spread the old state to keep
 * the assetPath that the request stored. The request itself starts from scratch, which replaces
 * the path of the machine before.
 */
export const assetWidget = reducerOf(noWidget, on => {
  on(Widget.fetchAssetWidgetData, (_, { assetPath }) => ({ status: 'PROGRESS', widgetData: null, assetPath }));
  on(Widget.fetchAssetWidgetDataSuccess, (state, { response }) => ({
    ...state,
    status: 'SUCCESS',
    widgetData: response,
  }));
  // The path stays after a failure, so it remains known for which machine the request failed.
  on(Widget.fetchAssetWidgetDataFailure, state => ({ ...state, status: 'ERROR', widgetData: null }));
  on(Widget.resetFetchAssetWidgetData, () => noWidget);
});
