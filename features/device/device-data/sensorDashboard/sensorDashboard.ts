// The dashboard of the sensor's type, and what its widgets show of this sensor.
import { due, id, list, record, recordOf, text } from '@/core/api/shape';
import { APIServices } from '@/core/api/services';
import { httpGet } from '@/core/api/verbs';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { action, type ActionOf, madeBy } from '@/core/sagas/operation';
import type { GenericDashboard, WidgetDataRequest } from './types';

/**
 * The request's slug and type of sensor are all that the read needs; the reset carries nothing.
 */
export const GetSensorDashboardActions = {
  fetchSensorDashboard: action(
    'FEATURES/DEVICE/SENSOR_DASHBOARD/FETCH',
    (payload: { slug: string; deviceType: string | undefined }) => ({ payload }),
  ),
  fetchSensorDashboardSuccess: action(
    'FEATURES/DEVICE/SENSOR_DASHBOARD/FETCH/SUCCESS',
    (response: GenericDashboard) => ({ response }),
  ),
  fetchSensorDashboardFailure: action('FEATURES/DEVICE/SENSOR_DASHBOARD/FETCH/FAILURE', (error: unknown) => ({
    error,
  })),
  fetchSensorDashboardReset: action('FEATURES/DEVICE/SENSOR_DASHBOARD/RESET'),
};
const Dashboard = GetSensorDashboardActions;

/**
 * Read from the creators, so a type string is changed in one place.
 */
export const GetSensorDashboardActionTypes = {
  SENSOR_DASHBOARD_FETCH: Dashboard.fetchSensorDashboard.type,
  SENSOR_DASHBOARD_SUCCESS: Dashboard.fetchSensorDashboardSuccess.type,
  SENSOR_DASHBOARD_FAILURE: Dashboard.fetchSensorDashboardFailure.type,
  SENSOR_DASHBOARD_RESET: Dashboard.fetchSensorDashboardReset.type,
} as const;

/**
 * Success and failure both carry the request, which lets the reducer take a widget off the list of
 * failures or put it there. It is optional for a success: without it, the list stays as it is.
 */
export const GetWidgetDataActions = {
  fetchWidgetData: action('FEATURES/DEVICE/WIDGET_DATA/FETCH', (payload: WidgetDataRequest) => ({ payload })),
  fetchWidgetDataSuccess: action(
    'FEATURES/DEVICE/WIDGET_DATA/FETCH/SUCCESS',
    (response: unknown, request?: WidgetDataRequest) => ({ response, request }),
  ),
  fetchWidgetDataFailure: action(
    'FEATURES/DEVICE/WIDGET_DATA/FETCH/FAILURE',
    (error: unknown, request: WidgetDataRequest) => ({ error, request }),
  ),
  fetchWidgetDataReset: action('FEATURES/DEVICE/WIDGET_DATA/RESET'),
};
const Widget = GetWidgetDataActions;

export const GetWidgetDataActionTypes = {
  FETCH_WIDGET_DATA: Widget.fetchWidgetData.type,
  FETCH_WIDGET_DATA_SUCCESS: Widget.fetchWidgetDataSuccess.type,
  FETCH_WIDGET_DATA_FAILURE: Widget.fetchWidgetDataFailure.type,
  FETCH_WIDGET_DATA_RESET: Widget.fetchWidgetDataReset.type,
} as const;

/**
 * Sends both reads to the device service, so callers give just the path.
 */
const get = (path: string) => httpGet(path, null, undefined, APIServices.DEVICE);

/**
 * The nesting follows the answer: `position_meta` lies in `view_config`, inside each widget's
 * `config`.
 */
const widgetShape = record({
  widget_uuid: text,
  config: record({ view_config: record({ position_meta: list(id) }) }),
});

/** Each type of sensor has its own dashboard. */
export const getSensorDashboardApi = async (slug: string, deviceType: string | undefined) => {
  // Encoded because it goes into the query: a type `A&B` becomes `A%26B` instead of starting
  // another parameter.
  const type = encodeURIComponent(String(deviceType));
  const answer = await get(`orgs/${slug}/generic_dashboard?dashboard_type=sensor_health&device_type=${type}`);
  return recordOf<GenericDashboard>(answer, { widgets: due(list(widgetShape), []) });
};

/** The service takes an end only together with a datapoint and a start. */
const limitsOf = ({ dpid, startTs, endTs }: WidgetDataRequest) => {
  // Zero counts as missing here, like `undefined`. Datapoint 9 with a start of 1 and an end of 2
  // gives all three parts; without the datapoint only `&start_ts=1` is left.
  const limits = [
    dpid && `&dpid=${dpid}`,
    startTs && `&start_ts=${startTs}`,
    dpid && startTs && endTs && `&end_ts=${endTs}`,
  ];
  return limits.filter(Boolean).join('');
};

/** Each kind of widget has answers of its own, which its page reads. */
export const getWidgetDataApi = (request: WidgetDataRequest): Promise<unknown> => {
  const { slug, widgetUuid, deviceId } = request;
  const widget = `widget_uuid=${widgetUuid}&device_id=${deviceId}`;
  return get(`orgs/${slug}/generic_dashboard_widget/data?${widget}${limitsOf(request)}`);
};

/**
 * Binds the four dashboard messages to the read. The watcher and the reducer exported below both
 * come from this one object, so they work with the same messages.
 */
const dashboard = question({
  asks: Dashboard.fetchSensorDashboard,
  answers: Dashboard.fetchSensorDashboardSuccess,
  fails: Dashboard.fetchSensorDashboardFailure,
  forgets: Dashboard.fetchSensorDashboardReset,
  send: ({ payload }) => getSensorDashboardApi(payload.slug, payload.deviceType),
  spinner: () => Dashboard.fetchSensorDashboard.type,
  tells: reasonOf,
});

export const watchGetSensorDashboardSaga = dashboard.watch;
/**
 * Starts without `data`; the function says what a success adds to the slice.
 */
export const getSensorDashboardReducer = dashboard.slice<{ data?: GenericDashboard }>({}, ({ response }) => ({
  data: response,
}));

/**
 * The whole fetch action, from which the functions below take the payload to pass it on with the
 * outcome.
 */
type Request = ActionOf<typeof Widget.fetchWidgetData>;

/** Each period of time begins with a reset: answers about the one before must not join it. */
const widgetData = question({
  asks: Widget.fetchWidgetData,
  answers: madeBy(Widget.fetchWidgetDataSuccess, (answer: unknown, { payload }: Request) =>
    Widget.fetchWidgetDataSuccess(answer, payload),
  ),
  fails: madeBy(Widget.fetchWidgetDataFailure, (told: string, { payload }: Request) =>
    Widget.fetchWidgetDataFailure(told, payload),
  ),
  forgets: Widget.fetchWidgetDataReset,
  // Tells requests apart by widget and datapoint: datapoints 1 and 2 of widget `w` give `w 1` and
  // `w 2`, so neither takes the other's place. The time limits are not part of it, which is why a
  // new period needs a reset first.
  about: ({ payload: { widgetUuid, dpid } }) => `${widgetUuid} ${dpid}`,
  send: ({ payload }) => getWidgetDataApi(payload),
  tells: reasonOf,
});

interface WidgetData {
  /** The last answer. */
  data?: unknown;
  /** Every answer since the last reset, as they arrived. */
  widgetDataList: readonly unknown[];
  /** What could not be read since then. */
  failedRequests: readonly WidgetDataRequest[];
}

/**
 * Drops whatever is listed for the same widget, regardless of datapoint. Without a request,
 * `undefined` equals no `widgetUuid` and the whole list stays.
 */
const others = (requests: readonly WidgetDataRequest[], own?: WidgetDataRequest) =>
  requests.filter(({ widgetUuid }) => widgetUuid !== own?.widgetUuid);

export const watchGetWidgetDataSaga = widgetData.watch;
/**
 * The second argument is left out because the handlers below write the answers themselves: they
 * need the earlier list and the request, not just the response.
 */
export const getWidgetDataReducer = widgetData.slice<WidgetData>(
  { widgetDataList: [], failedRequests: [] },
  undefined,
  on => {
    // Takes the widget off the failures as soon as it is asked for again; the answers gathered so
    // far stay.
    on(Widget.fetchWidgetData, (state, { payload }) => ({
      ...state,
      status: 'PROGRESS',
      failedRequests: others(state.failedRequests, payload),
    }));
    // Clears the failure here too, since a failed request may be answered later without its sender
    // asking again. Answers 2 and then 1 leave the list `[2, 1]` and `data` 1.
    on(Widget.fetchWidgetDataSuccess, (state, { response, request }) => ({
      status: 'SUCCESS',
      data: response,
      widgetDataList: [...state.widgetDataList, response],
      failedRequests: others(state.failedRequests, request),
    }));
    // Removes the widget's entry before adding the new one, so repeated failures leave a single
    // entry per widget, holding its latest request.
    on(Widget.fetchWidgetDataFailure, (state, { request }) => ({
      ...state,
      status: 'ERROR',
      failedRequests: [...others(state.failedRequests, request), request],
    }));
  },
);
