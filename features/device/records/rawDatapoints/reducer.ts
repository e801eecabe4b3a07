import { reducerOf } from '@/core/reducer';
import { RawDatapointsActions as Actions } from './actions';
import { type RawDatapointsRequest, type RawDatapointsState, RawDeviceDatapointsStatus as Status } from './types';

const initial: RawDatapointsState = { status: Status.INIT, datapointsList: [], deviceIdList: [] };

const isOutdated = (state: RawDatapointsState, request?: RawDatapointsRequest) =>
  request !== undefined && state.request !== undefined && request !== state.request;

export const rawDatapoints = reducerOf(initial, on => {
  on(Actions.fetchRawDatapoints, (state, { payload }) => ({
    ...state,
    status: Status.FETCHING,
    deviceIdList: payload.deviceIds,
    request: payload,
  }));
  on(Actions.fetchRawDatapointsSuccess, (state, { payload, request }) =>
    isOutdated(state, request) ? state : { ...state, status: Status.READY, datapointsList: payload.datapointsList },
  );
  on(Actions.fetchRawDatapointsError, (state, { request }) =>
    isOutdated(state, request) ? state : { ...state, status: Status.ERROR, datapointsList: [] },
  );
  on(Actions.resetRawDatapointsState, ({ request }) => ({ ...initial, request }));
});
