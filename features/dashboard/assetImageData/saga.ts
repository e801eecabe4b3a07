/*
 * Fetches the dashboard and its widget data for the picture of a machine. Two watchers run side by
 * side, and each hands its worker to safeSaga with an error handler and the reset action that
 * outdates it. Workers only cover success.
 */
import { call, put, takeLatest } from 'typed-redux-saga';
import { failureText, httpGet, safeSaga, showToast } from '@/core/http';
import {
  FetchAssetDashboardActions as Dashboard,
  FetchAssetWidgetActions as Widget,
  type AssetDashboard,
  type AssetWidgetData,
} from './actions';

const getDashboard = ({ slug, dashboardType }: { slug: string; dashboardType: string }) =>
  httpGet<AssetDashboard>(`orgs/${slug}/generic_dashboard?dashboard_type=${dashboardType}`);

const getWidget = ({ slug, widgetUuid, assetPath }: { slug: string; widgetUuid: string; assetPath: string }) =>
  httpGet<AssetWidgetData>(
    `orgs/${slug}/generic_dashboard_widget/data?widget_uuid=${widgetUuid}&asset_path=${assetPath}`,
  );

/**
 * Builds the put without running it, so callers have to use yield* for the toast to appear.
 */
const failureToast = (error: unknown, activity: string) =>
  put(showToast('Error', failureText(error, activity), 'error', true));

function* fetchDashboard({ payload }: ReturnType<typeof Dashboard.fetchAssetDashboardData>) {
  // The inner call finishes first, so success is put only once the answer is there. A thrown error
  // skips it and is left to onError.
  yield* put(Dashboard.fetchAssetDashboardSuccess(yield* call(getDashboard, payload)));
}

function* fetchWidget({ payload }: ReturnType<typeof Widget.fetchAssetWidgetData>) {
  yield* put(Widget.fetchAssetWidgetSuccess(yield* call(getWidget, payload)));
}

export function* watchAssetImageData() {
  const dashboardOptions = {
    outdatedBy: [Dashboard.resetFetchAssetDashboardData.type],
    *onError(error: unknown) {
      yield* failureToast(error, 'fetching asset dashboard');
      yield* put(Dashboard.fetchAssetDashboardFailure());
    },
  };
  const widgetOptions = {
    outdatedBy: [Widget.resetFetchAssetWidgetData.type],
    *onError(error: unknown) {
      yield* failureToast(error, 'fetching asset widget');
      yield* put(Widget.fetchAssetWidgetFailure());
    },
  };
  // takeLatest cancels a fetch still running when a new one of the same type arrives, so a late
  // old answer cannot replace the newer one.
  yield* takeLatest(Dashboard.fetchAssetDashboardData.type, safeSaga(fetchDashboard, dashboardOptions));
  yield* takeLatest(Widget.fetchAssetWidgetData.type, safeSaga(fetchWidget, widgetOptions));
}
