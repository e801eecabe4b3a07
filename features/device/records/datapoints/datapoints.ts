// The datapoints of the open sensor, each with its place and its widget. Widgets that the cloud lacks are created.
import { due, dueRecord, list, listOf, record, recordOf } from '@/core/api/shape';
import { httpGet, httpPut } from '@/core/api/verbs';
import type { DatapointRecord, DeviceWidgetSetting } from '@/core/records/datapoint';
import { datapointShape } from '@/core/records/shapes';
import { question } from '@/core/sagas/cloud';
import { type ActionOf, madeBy } from '@/core/sagas/operation';
import { datapointActions as Actions } from './actions';
import { orderDatapoints, orderGasSensorDatapoints } from './order';
import type { DatapointsRequest } from './types';
import { addWidgetsToDatapoints, getRequiredWidgets, hideHousekeeping } from './widgets';

type Request = ActionOf<typeof Actions.fetchDatapoints>;

const getDatapoints = async ({ slug, deviceId, vibration_analysis = false }: DatapointsRequest) => {
  const path = `orgs/${slug}/devices/${deviceId}/datapoints?vibration_analysis=${vibration_analysis}`;
  return listOf<DatapointRecord>(await httpGet(path), datapointShape);
};

const widgets = list(
  record({
    settings: dueRecord({
      datapoint_ids: due(
        list(value => value ?? undefined),
        [],
      ),
    }),
  }),
);

const getWidgets = async ({ slug, deviceId }: DatapointsRequest) => {
  const answer = await httpGet(`orgs/${slug}/devices/${deviceId}/widgets`);
  return recordOf<{ widget?: DeviceWidgetSetting[] }>(answer, { widget: widgets }).widget;
};

const createWidgets = async ({ slug, deviceId }: DatapointsRequest, missing: DeviceWidgetSetting[]) => {
  const answer = await httpPut(`orgs/${slug}/devices/${deviceId}/widgets`, { widgets: missing });
  const { widgets: created } = recordOf<{ widgets?: DeviceWidgetSetting[] }>(answer, { widgets });
  if (!created) throw new Error('The new widgets were not told');
  return created;
};

const withWidgets = async (request: DatapointsRequest, datapoints: DatapointRecord[], known: DeviceWidgetSetting[]) => {
  const missing = getRequiredWidgets(datapoints, known);
  const assigned = addWidgetsToDatapoints(datapoints, [...known, ...missing]);
  return missing.length === 0 ? assigned : addWidgetsToDatapoints(assigned, await createWidgets(request, missing));
};

const readAll = async ({ payload: request }: Request): Promise<readonly DatapointRecord[]> => {
  if (!request) throw new Error('No sensor was named');
  const [datapoints, known] = await Promise.all([getDatapoints(request), getWidgets(request)]);
  if (datapoints.length === 0) return [];
  // Taken for none, every widget would be created a second time.
  if (!known) throw new Error("The sensor's widgets were not told");
  const order = request.deviceType === 'Korvi1_NN_MPS' ? orderGasSensorDatapoints : orderDatapoints;
  return order(hideHousekeeping(await withWidgets(request, datapoints, known)));
};

export const datapoints = question({
  asks: Actions.fetchDatapoints,
  answers: madeBy(Actions.datapointsSuccess, (found: readonly DatapointRecord[], { payload }: Request) =>
    Actions.datapointsSuccess(found, payload),
  ),
  fails: madeBy(Actions.datapointsFailure, (_told: string, { payload }: Request) => Actions.datapointsFailure(payload)),
  forgets: Actions.resetDatapoints,
  about: ({ payload }) => payload?.deviceId,
  send: readAll,
});
