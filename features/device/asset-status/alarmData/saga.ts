import { call, put, takeLatest } from 'typed-redux-saga';
import { failureText, httpGet, safeSaga, serverMessage, showToast } from '@/core/http';
import {
  FetchAssetDashboardActions as Dashboard,
  FetchAssetWidgetActions as Widget,
  type AssetDashboard,
  type AssetWidgetData,
} from './actions';

type DashboardRequest = ReturnType<typeof Dashboard.fetchAssetDashboardData>;
type WidgetRequest = ReturnType<typeof Widget.fetchAssetWidgetData>;

const getDashboard = ({ slug, dashboardType }: DashboardRequest) =>
  httpGet<AssetDashboard>(`orgs/${slug}/generic_dashboard?dashboard_type=${dashboardType}`);

const getWidget = ({ slug, widgetUUID, assetPath }: WidgetRequest) =>
  httpGet<AssetWidgetData>(
    `orgs/${slug}/generic_dashboard_widget/data?widget_uuid=${widgetUUID}&asset_path=${assetPath}`,
  );

const failureToast = (error: unknown, activity: string) =>
  put(showToast('Error', failureText(error, activity), 'error', true));

function* fetchDashboard(request: DashboardRequest) {
  yield* put(Dashboard.fetchAssetDashboardDataSuccess(yield* call(getDashboard, request)));
}

function* fetchWidget(request: WidgetRequest) {
  yield* put(Widget.fetchAssetWidgetDataSuccess(yield* call(getWidget, request)));
}

export function* watchAssetImageData() {
  const dashboardOptions = {
    outdatedBy: [Dashboard.resetFetchAssetDashboardData.type],
    *onError(error: unknown) {
      yield* failureToast(error, 'fetching asset dashboard');
      yield* put(Dashboard.fetchAssetDashboardDataFailure(serverMessage(error) || undefined));
    },
  };
  const widgetOptions = {
    outdatedBy: [Widget.resetFetchAssetWidgetData.type],
    *onError(error: unknown) {
      yield* failureToast(error, 'fetching asset widget');
      yield* put(Widget.fetchAssetWidgetDataFailure(serverMessage(error) || undefined));
    },
  };
  yield* takeLatest(Dashboard.fetchAssetDashboardData.type, safeSaga(fetchDashboard, dashboardOptions));
  yield* takeLatest(Widget.fetchAssetWidgetData.type, safeSaga(fetchWidget, widgetOptions));
}
