/*
 * Keeps the last historical answer and the status of its request. A fetch notes which sensor it is
 * for, and later outcomes are checked against that note, so one about another sensor leaves the
 * state untouched.
 */
import type { HistoricalDataResponse } from '@/core/records/datapoint';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { DeviceHistoricalDataFetchActions as Actions } from './actions';
import type { NewestReadings } from './requests';

export interface HistoricalDataState {
  status: FetchStatus;
  /** The whole last answer. */
  historicalConfigs: HistoricalDataResponse;
  /** The sensor last asked for: answers about another one come too late. */
  requestedDeviceId?: number | string;
}

const initial: HistoricalDataState = { status: 'INIT', historicalConfigs: {} };

/**
 * Ids are compared as text, so 7 and "7" are the same sensor. An outcome without a request, or one
 * that comes before any fetch, counts as current.
 */
const isOutdated = ({ requestedDeviceId }: HistoricalDataState, request?: NewestReadings) =>
  request !== undefined && requestedDeviceId !== undefined && String(request.deviceId) !== String(requestedDeviceId);

export const historicalReducer = reducerOf(initial, on => {
  on(Actions.fetchHistoricalData, (state, { payload }) => ({
    ...state,
    status: 'PROGRESS',
    requestedDeviceId: payload.deviceId,
  }));
  on(Actions.fetchHistoricalDataSuccess, (state, { payload, request }) =>
    isOutdated(state, request) ? state : { ...state, status: 'SUCCESS', historicalConfigs: payload },
  );
  on(Actions.fetchHistoricalDataFailure, (state, { request }) =>
    isOutdated(state, request) ? state : { ...state, status: 'ERROR' },
  );
  // The requested id outlives the reset, so a late answer about another sensor is still refused.
  on(Actions.resetHistoricalData, state => ({ ...initial, requestedDeviceId: state.requestedDeviceId }));
});
