import type { HistoricalDataResponse } from '@/core/records/datapoint';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { DeviceHistoricalDataFetchActions as Actions } from './actions';
import type { NewestReadings } from './requests';

export interface HistoricalDataState {
  status: FetchStatus;
  /** The whole last answer. */
  historicalConfigs: HistoricalDataResponse;
  /** What was asked for last: answers to anything before come too late. */
  request?: NewestReadings;
}

const initial: HistoricalDataState = { status: 'INIT', historicalConfigs: {} };

const isOutdated = (state: HistoricalDataState, request?: NewestReadings) =>
  request !== undefined && state.request !== undefined && request !== state.request;

export const historicalReducer = reducerOf(initial, on => {
  on(Actions.fetchHistoricalData, (state, { payload }) => ({ ...state, status: 'PROGRESS', request: payload }));
  on(Actions.fetchHistoricalDataSuccess, (state, { payload, request }) =>
    isOutdated(state, request) ? state : { ...state, status: 'SUCCESS', historicalConfigs: payload },
  );
  on(Actions.fetchHistoricalDataFailure, (state, { request }) =>
    isOutdated(state, request) ? state : { ...state, status: 'ERROR' },
  );
  on(Actions.resetHistoricalData, ({ request }) => ({ ...initial, request }));
});
