/*
 * Fetches the dashboard and the widget data when asked and reports each result as a success or
 * failure action. The watcher pairs each request type with a worker; a worker calls its reader and
 * puts the answer. Errors are not caught in the workers but reach the onError of their options,
 * which puts the failure and then a toast.
 */
import { call, put, takeLatest } from 'typed-redux-saga';
import { id, list, record, recordOf, text } from '@/core/api/shape';
import { causeOf, failureText, httpGet, safeSaga, serverMessage, toast } from '@/core/http';
import {
  FetchAssetDashboardActions as Dashboard,
  FetchAssetWidgetActions as Widget,
  type AssetDashboard,
  type AssetWidgetData,
} from './actions';

type DashboardRequest = ReturnType<typeof Dashboard.fetchAssetDashboardData>;
type WidgetRequest = ReturnType<typeof Widget.fetchAssetWidgetData>;

/**
 * Takes the request action itself, since its fields lie directly on it: slug 'acme' leads to a
 * path under orgs/acme.
 */
const getDashboard = async ({ slug, dashboardType }: DashboardRequest) => {
  const answer = await httpGet(`orgs/${slug}/generic_dashboard?dashboard_type=${dashboardType}`);
  return recordOf<AssetDashboard>(answer, { widgets: list(record({ widget_uuid: text })) });
};

const getWidget = async ({ slug, widgetUUID, assetPath }: WidgetRequest) => {
  const widget = `widget_uuid=${widgetUUID}&asset_path=${assetPath}`;
  const answer = await httpGet(`orgs/${slug}/generic_dashboard_widget/data?${widget}`);
  return recordOf<AssetWidgetData>(answer, { data: list(record({ device_ids: list(id) })) });
};

/**
 * The toast's id is taken from the cause of the error, not from the activity that failed.
 */
const toastAbout = (error: unknown, activity: string) =>
  toast({ title: 'Error', message: failureText(error, activity), kind: 'error', id: causeOf(error) });

/**
 * If the call throws, the put is never reached, so a failed request can't also report success.
 */
function* fetchDashboard(request: DashboardRequest) {
  yield* put(Dashboard.fetchAssetDashboardDataSuccess(yield* call(getDashboard, request)));
}

function* fetchWidget(request: WidgetRequest) {
  yield* put(Widget.fetchAssetWidgetDataSuccess(yield* call(getWidget, request)));
}

/**
 * takeLatest cancels a request still running when a newer one of its type comes, so an old answer
 * can't overwrite a new one. Requests of the two types don't cancel each other. takeLatest doesn't
 * block, so both listeners get set up.
 */
export function* watchAssetImageData() {
  const dashboardOptions = {
    outdatedBy: [Dashboard.resetFetchAssetDashboardData.type],
    *onError(error: unknown) {
      // An empty server text becomes undefined, so the failure carries either real words or
      // nothing. It goes first, which takes the state out of PROGRESS before the toast is put.
      yield* put(Dashboard.fetchAssetDashboardDataFailure(serverMessage(error) || undefined));
      return yield* put(toastAbout(error, 'fetching asset dashboard'));
    },
  };
  const widgetOptions = {
    outdatedBy: [Widget.resetFetchAssetWidgetData.type],
    *onError(error: unknown) {
      yield* put(Widget.fetchAssetWidgetDataFailure(serverMessage(error) || undefined));
      return yield* put(toastAbout(error, 'fetching asset widget'));
    },
  };
  yield* takeLatest(Dashboard.fetchAssetDashboardData.type, safeSaga(fetchDashboard, dashboardOptions));
  yield* takeLatest(Widget.fetchAssetWidgetData.type, safeSaga(fetchWidget, widgetOptions));
}
