import type { DatapointRecord } from '@/core/records/datapoint';
import { action } from '@/core/sagas/operation';
import type { DatapointsRequest, DatapointTopics, ValueRecord } from './types';

interface OfDatapoint {
  dpid: number;
}

interface DatapointOfDevice extends OfDatapoint {
  slug: string;
  device_id: number | string;
}

interface DatapointConfig extends OfDatapoint {
  config: unknown;
}

interface DatapointPeriod extends OfDatapoint {
  slug: string;
  deviceId: number | string;
  startDate: Date;
  endDate: Date;
}

const base = 'FEATURES/DEVICE/DATAPOINT';

export const datapointActions = {
  fetchDatapoints: action(`${base}/FETCH`, (payload?: DatapointsRequest) => ({ payload })),
  fetchOnlyDatapoints: action(`${base}/FETCH_ONLY_DATAPOINTS`, (payload: unknown) => ({ payload })),
  /** `request` is what the answer answers. */
  datapointsSuccess: action(`${base}/SUCCESS`, (payload: readonly DatapointRecord[], request?: DatapointsRequest) => ({
    payload,
    request,
  })),
  datapointsFailure: action(`${base}/FAILURE`, (request?: DatapointsRequest) => ({ request })),
  resetDatapoints: action('FEATURES/DEVICE/DATAPOINTS/RESET'),

  fetchChartConfig: action(`${base}/VIEW_CONFIG`, (payload: DatapointOfDevice) => ({ payload })),
  chartConfigSuccess: action(`${base}/VIEW_CONFIG/SUCCESS`, (payload: DatapointConfig) => ({ payload })),
  chartConfigFailure: action(`${base}/VIEW_CONFIG/FAILURE`, (payload: DatapointConfig) => ({ payload })),
  resetChartConfig: action(`${base}/VIEW_CONFIG/RESET`, (payload: DatapointConfig) => ({ payload })),
  setChartConfig: action(`${base}/VIEW_CONFIG/SET`, (payload: DatapointOfDevice & DatapointConfig) => ({ payload })),
  setChartConfigSuccess: action(`${base}/VIEW_CONFIG/SET/SUCCESS`, (payload: DatapointConfig) => ({ payload })),
  setChartConfigFailure: action(`${base}/VIEW_CONFIG/SET/FAILURE`, (payload: OfDatapoint & { config?: unknown }) => ({
    payload,
  })),

  fetchTopic: action(`${base}/TOPIC`, (payload: OfDatapoint) => ({ payload })),
  fetchAllTopics: action(
    `${base}/TOPICS/ALL`,
    (dpids: readonly number[], deviceId: number | string, slug: string = '') => ({
      payload: { dpids, deviceId, slug },
    }),
  ),
  fetchTopicSuccess: action(`${base}/TOPIC/SUCCESS`, (payload: { topics: DatapointTopics }) => ({ payload })),
  fetchTopicFailure: action(`${base}/TOPIC/FAILURE`, (payload?: OfDatapoint) => ({ payload })),
  closeTopic: action(`${base}/TOPIC/CLOSE`, (payload: DatapointOfDevice & { dp_id: number }) => ({ payload })),

  fetchDataProgress: action(`${base}/DATA/FETCH_DATA_PROGRESS`, (payload: DatapointPeriod) => ({ payload })),
  fetchDataSuccess: action(`${base}/DATA/FETCH_DATA_SUCCESS`, (payload: OfDatapoint & { data: unknown }) => ({
    payload,
  })),
  fetchDataFailure: action(`${base}/DATA/FETCH_DATA_FAILURE`, (payload: OfDatapoint) => ({ payload })),
  resetData: action(`${base}/DATA/FETCH_DATA_RESET`),
  setData: action(
    `${base}/DATA/SET`,
    (payload: { slug: string; deviceId: number | string; dpid: number; value: ValueRecord }) => ({ payload }),
  ),
  setDataSuccess: action(`${base}/DATA/SET/SUCCESS`, (payload: OfDatapoint & { data: unknown }) => ({ payload })),
  setDataFailure: action(`${base}/DATA/SET/FAILURE`, (payload: object) => ({ payload })),
  setLastDataValue: action(`${base}/DATA/SET/LAST_VALUE`, (payload: OfDatapoint & { value: ValueRecord }) => ({
    payload,
  })),

  removeDatapoint: action(`${base}/REMOVE`, (payload: unknown) => ({ payload })),
  removeDatapointSuccess: action(`${base}/REMOVE/SUCCESS`, (payload: unknown) => ({ payload })),
  removeDatapointFailure: action(`${base}/REMOVE/FAILURE`, (error: unknown) => ({ error })),
  hideDatapointSuccess: action(`${base}/HIDE/SUCCESS`, (payload: unknown) => ({ payload })),
  unhideDatapointSuccess: action(`${base}/UNHIDE/SUCCESS`, (payload: unknown) => ({ payload })),
};

export const DATAPOINT_ACTIONS = {
  FETCH_DATAPOINTS: datapointActions.fetchDatapoints.type,
  FETCH_ONLY_DATAPOINTS: datapointActions.fetchOnlyDatapoints.type,
  DATAPOINTS_SUCCESS: datapointActions.datapointsSuccess.type,
  DATAPOINTS_FAILURE: datapointActions.datapointsFailure.type,
  RESET_DATAPOINTS: datapointActions.resetDatapoints.type,
  FETCH_VIEW_CONFIG: datapointActions.fetchChartConfig.type,
  VIEW_CONFIG_SUCCESS: datapointActions.chartConfigSuccess.type,
  VIEW_CONFIG_FAILURE: datapointActions.chartConfigFailure.type,
  RESET_VIEW_CONFIG: datapointActions.resetChartConfig.type,
  SET_VIEW_CONFIG: datapointActions.setChartConfig.type,
  SET_VIEW_CONFIG_SUCCESS: datapointActions.setChartConfigSuccess.type,
  SET_VIEW_CONFIG_FAILURE: datapointActions.setChartConfigFailure.type,
  FETCH_TOPIC: datapointActions.fetchTopic.type,
  FETCH_ALL_TOPICS: datapointActions.fetchAllTopics.type,
  TOPIC_SUCCESS: datapointActions.fetchTopicSuccess.type,
  TOPIC_FAILURE: datapointActions.fetchTopicFailure.type,
  TOPIC_CLOSE: datapointActions.closeTopic.type,
  FETCH_DATA_PROGRESS: datapointActions.fetchDataProgress.type,
  FETCH_DATA_SUCCESS: datapointActions.fetchDataSuccess.type,
  FETCH_DATA_FAILURE: datapointActions.fetchDataFailure.type,
  FETCH_DATA_RESET: datapointActions.resetData.type,
  SET_DATA: datapointActions.setData.type,
  SET_DATA_SUCCESS: datapointActions.setDataSuccess.type,
  SET_DATA_FAILURE: datapointActions.setDataFailure.type,
  SET_LAST_DATA_VALUE: datapointActions.setLastDataValue.type,
  REMOVE_DATAPOINT: datapointActions.removeDatapoint.type,
  REMOVE_DATAPOINT_SUCCESS: datapointActions.removeDatapointSuccess.type,
  REMOVE_DATAPOINT_FAILURE: datapointActions.removeDatapointFailure.type,
  HIDE_DATAPOINT: `${base}/HIDE`,
  HIDE_DATAPOINT_SUCCESS: datapointActions.hideDatapointSuccess.type,
  HIDE_DATAPOINT_FAILURE: `${base}/HIDE/FAILURE`,
  UNHIDE_DATAPOINT: `${base}/UNHIDE`,
  UNHIDE_DATAPOINT_SUCCESS: datapointActions.unhideDatapointSuccess.type,
  UNHIDE_DATAPOINT_FAILURE: `${base}/UNHIDE/FAILURE`,
} as const;
