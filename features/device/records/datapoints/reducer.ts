import type { DatapointRecord } from '@/core/records/datapoint';
import { datapointActions as Actions } from './actions';
import { datapoints } from './datapoints';
import {
  type DatapointsRequest,
  type DatapointsState,
  LIVE_DATA_CONFIG_STATUS as TOPIC,
  type LiveDataConfig,
  VIEW_CONFIG_STATUS as VIEW,
  type ViewConfig,
} from './types';

const initial: Omit<DatapointsState, 'status'> = {
  datapointConfigs: {},
  viewConfigs: {},
  liveDataConfigs: {},
  lastDataValue: {},
};

const mapOf = <T>(datapoints: readonly DatapointRecord[], entry: (datapoint: DatapointRecord) => T) =>
  Object.fromEntries(datapoints.map(datapoint => [datapoint.dpid, entry(datapoint)])) as Record<number, T>;

/** Whether another sensor was asked for since this request, so that its answer must be dropped. */
const isOutdated = (state: DatapointsState, request?: DatapointsRequest) =>
  request !== undefined &&
  state.requestedDeviceId !== undefined &&
  String(request.deviceId) !== String(state.requestedDeviceId);

const withView = (state: DatapointsState, dpid: number, change: ViewConfig): DatapointsState => ({
  ...state,
  viewConfigs: { ...state.viewConfigs, [dpid]: { ...state.viewConfigs[dpid], ...change } },
});

const withTopic = (state: DatapointsState, dpid: number, change: LiveDataConfig): DatapointsState => ({
  ...state,
  liveDataConfigs: { ...state.liveDataConfigs, [dpid]: { ...state.liveDataConfigs[dpid], ...change } },
});

const withDatapoints = (state: DatapointsState, datapoints: readonly DatapointRecord[]): DatapointsState => ({
  ...state,
  status: 'SUCCESS',
  datapointConfigs: mapOf(datapoints, datapoint => datapoint),
  viewConfigs: mapOf(datapoints, ({ dpid }) => ({ status: VIEW.INIT, config: { configFor: dpid } })),
  liveDataConfigs: mapOf(datapoints, () => ({ status: TOPIC.INIT, topic: '' })),
});

const viewAnswers = [
  Actions.chartConfigSuccess,
  Actions.chartConfigFailure,
  Actions.resetChartConfig,
  Actions.setChartConfigSuccess,
  Actions.setChartConfigFailure,
] as const;

/** The datapoints of the one sensor that is open. */
export const datapointReducer = datapoints.slice(initial, undefined, on => {
  on(Actions.fetchDatapoints, (state, { payload }) => ({
    ...state,
    status: 'PROGRESS',
    requestedDeviceId: payload?.deviceId,
  }));
  on(Actions.datapointsSuccess, (state, { payload, request }) =>
    isOutdated(state, request) ? state : withDatapoints(state, payload),
  );
  on(Actions.datapointsFailure, (state, { request }) =>
    isOutdated(state, request) ? state : { ...state, status: 'ERROR' },
  );
  on(Actions.resetDatapoints, state => ({ ...state, status: 'INIT', datapointConfigs: {} }));

  on([Actions.fetchChartConfig, Actions.setChartConfig], (state, { payload }) =>
    withView(state, payload.dpid, { status: VIEW.FETCHING }),
  );
  on(viewAnswers, (state, { payload }) =>
    withView(state, payload.dpid, { status: VIEW.READY, config: payload.config }),
  );

  on(Actions.fetchTopic, (state, { payload }) => withTopic(state, payload.dpid, { status: TOPIC.FETCHING }));
  on(Actions.fetchTopicSuccess, (state, { payload }) =>
    Object.entries(payload.topics).reduce(
      (next, [dpid, topic]) => withTopic(next, Number(dpid), { status: TOPIC.READY, topic }),
      state,
    ),
  );
  on(Actions.fetchTopicFailure, (state, { payload }) =>
    payload ? withTopic(state, payload.dpid, { status: TOPIC.ERROR }) : state,
  );
  on(Actions.closeTopic, (state, { payload }) => withTopic(state, payload.dpid, { status: TOPIC.INIT }));

  on(Actions.setData, (state, { payload }) => ({
    ...state,
    lastDataValue: { ...state.lastDataValue, [payload.dpid]: { ...payload.value, userSet: true } },
  }));
  on(Actions.setLastDataValue, (state, { payload: { dpid, value } }) =>
    state.lastDataValue[dpid]?.userSet ? state : { ...state, lastDataValue: { ...state.lastDataValue, [dpid]: value } },
  );
});
