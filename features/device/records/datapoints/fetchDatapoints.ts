import { all, call, put } from 'typed-redux-saga';
import { due, dueRecord, list, listOf, record, recordOf } from '@/core/api/shape';
import { httpGet, httpPut } from '@/core/http';
import { describeError } from '@/core/logging/describeError';
import type { DatapointRecord, DeviceWidgetSetting } from '@/core/records/datapoint';
import { datapointShape } from '@/core/records/shapes';
import { datapointActions as Actions } from './actions';
import { orderDatapoints, orderGasSensorDatapoints } from './order';
import type { DatapointsRequest } from './types';
import { addWidgetsToDatapoints, getRequiredWidgets, hideHousekeeping } from './widgets';

const getDatapoints = async ({ slug, deviceId, vibration_analysis = false }: DatapointsRequest) => {
  const path = `orgs/${slug}/devices/${deviceId}/datapoints?vibration_analysis=${vibration_analysis}`;
  return listOf<DatapointRecord>(await httpGet(path), datapointShape);
};

const widget = record({
  settings: dueRecord({
    datapoint_ids: due(
      list(value => value ?? undefined),
      [],
    ),
  }),
});

const getWidgets = async ({ slug, deviceId }: DatapointsRequest) => {
  const answer = await httpGet(`orgs/${slug}/devices/${deviceId}/widgets`);
  return recordOf<{ widget?: DeviceWidgetSetting[] }>(answer, { widget: list(widget) }).widget;
};

const createWidgets = ({ slug, deviceId }: DatapointsRequest, widgets: DeviceWidgetSetting[]) =>
  httpPut<{ widgets: DeviceWidgetSetting[] }>(`orgs/${slug}/devices/${deviceId}/widgets`, { widgets });

function* withWidgets(request: DatapointsRequest, datapoints: DatapointRecord[], widgets: DeviceWidgetSetting[]) {
  const missing = getRequiredWidgets(datapoints, widgets);
  const assigned = addWidgetsToDatapoints(datapoints, [...widgets, ...missing]);
  if (missing.length === 0) return assigned;
  const created = yield* call(createWidgets, request, missing);
  return addWidgetsToDatapoints(assigned, created.widgets);
}

function* fetchWithWidgets(request: DatapointsRequest) {
  const { datapoints, widgets } = yield* all({
    datapoints: call(getDatapoints, request),
    widgets: call(getWidgets, request),
  });
  if (datapoints.length === 0) return [];
  // Taken for none, every widget would be created a second time.
  if (!widgets) throw new Error("The sensor's widgets were not told");
  const order = request.deviceType === 'Korvi1_NN_MPS' ? orderGasSensorDatapoints : orderDatapoints;
  return order(hideHousekeeping(yield* withWidgets(request, datapoints, widgets)));
}

/** Gives each datapoint its place and its widget, and creates the widgets that the cloud lacks. */
export function* getDataPointsSaga({ payload }: ReturnType<typeof Actions.fetchDatapoints>) {
  try {
    if (!payload) throw new Error('No sensor was named');
    yield* put(Actions.datapointsSuccess(yield* fetchWithWidgets(payload), payload));
  } catch (error) {
    console.warn('getDataPointsSaga error caught:', describeError(error));
    yield* put(Actions.datapointsFailure(payload));
  }
}
