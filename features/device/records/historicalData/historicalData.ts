// What a sensor has reported: read back for charts, and the newest readings kept for the Data tab.
import { recordOf } from '@/core/api/shape';
import { failureText } from '@/core/utils/serverMessage';
import { httpGet } from '@/core/api/verbs';
import type { HistoricalDataResponse } from '@/core/records/datapoint';
import { readingsShape } from '@/core/records/shapes';
import type { FetchStatus } from '@/core/reducer';
import { question } from '@/core/sagas/cloud';
import { action, type ActionOf, madeBy } from '@/core/sagas/operation';

interface ReadingsRequest {
  slug: string;
  deviceId: number | string;
  dpids: readonly number[];
  maxPoints?: number;
}

/** Times in milliseconds. */
export interface SampledReadings extends ReadingsRequest {
  startDate?: number;
  endDate?: number;
}

/** Times in milliseconds. */
export interface NewestReadings extends ReadingsRequest {
  startTS?: number;
  endTS?: number;
}

/** Limits that are absent or 0 aren't sent, so that the cloud chooses them. */
const getReadings = async (
  path: string,
  { slug, deviceId, dpids, maxPoints }: ReadingsRequest,
  start?: number,
  end?: number,
): Promise<HistoricalDataResponse> => {
  const limits = Object.entries({ maxPoints, start, end }).filter(([, value]) => value);
  const query = { dpids: dpids.join(','), ...Object.fromEntries(limits) };
  return recordOf(await httpGet(`orgs/${slug}/devices/${deviceId}/datapoints/${path}`, query), readingsShape);
};

/** The cloud thins the readings of the period to at most `maxPoints`. */
export const getHistoricalDataWithSampling = (request: SampledReadings): Promise<HistoricalDataResponse> =>
  getReadings('historical_data', request, request.startDate, request.endDate);

/** The newest `maxPoints` readings as they are. */
export const getHistoricalDataWithoutSampling = (request: NewestReadings): Promise<HistoricalDataResponse> =>
  getReadings('historical_data_without_sampling', request, request.startTS, request.endTS);

const base = 'FEATURES/DEVICE/DEVICE_DATA/FETCH_HISTORICAL_DATA';

/** Each answer names its request, so that a waiter knows its own. */
export const DeviceHistoricalDataFetchActions = {
  fetchHistoricalData: action(`${base}_PROGRESS`, (payload: NewestReadings) => ({ payload })),
  fetchHistoricalDataSuccess: action(
    `${base}_SUCCESS`,
    (payload: HistoricalDataResponse, request?: NewestReadings) => ({ payload, request }),
  ),
  fetchHistoricalDataFailure: action(`${base}_FAILURE`, (error: string, request?: NewestReadings) => ({
    error,
    request,
  })),
  resetHistoricalData: action(`${base}_RESET`),
};
const Actions = DeviceHistoricalDataFetchActions;
type Request = ActionOf<typeof Actions.fetchHistoricalData>;

export const DeviceHistoricalDataFetchActionTypes = {
  FETCH_HISTORICAL_DATA: Actions.fetchHistoricalData.type,
  FETCH_HISTORICAL_DATA_SUCCESS: Actions.fetchHistoricalDataSuccess.type,
  FETCH_HISTORICAL_DATA_FAILURE: Actions.fetchHistoricalDataFailure.type,
  FETCH_HISTORICAL_DATA_RESET: Actions.resetHistoricalData.type,
} as const;

const newest = question({
  asks: Actions.fetchHistoricalData,
  answers: madeBy(Actions.fetchHistoricalDataSuccess, (found: HistoricalDataResponse, { payload }: Request) =>
    Actions.fetchHistoricalDataSuccess(found, payload),
  ),
  fails: madeBy(Actions.fetchHistoricalDataFailure, (_told: string, { payload }: Request, error: unknown) =>
    Actions.fetchHistoricalDataFailure(failureText(error, 'fetching historical device data'), payload),
  ),
  forgets: Actions.resetHistoricalData,
  send: ({ payload }) => getHistoricalDataWithoutSampling(payload),
});

interface HistoricalDataState {
  /** The whole last answer. */
  historicalConfigs: HistoricalDataResponse;
  /** What was asked for last. */
  request?: NewestReadings;
}

export const watchHistoricalDataSaga = newest.watch;
export const historicalReducer = newest.slice<HistoricalDataState>(
  { historicalConfigs: {} },
  ({ payload }) => ({ historicalConfigs: payload }),
  on => on(Actions.fetchHistoricalData, (state, { payload }) => ({ ...state, status: 'PROGRESS', request: payload })),
);

export const lastReadingOnly = { maxPoints: 1 } as const;

/** How far the latest readings of this sensor have loaded. Others may have histories in the same slice. */
export const latestStatusOf = (
  { status, request }: ReturnType<typeof historicalReducer>,
  deviceId: number | string,
): FetchStatus =>
  request?.maxPoints === lastReadingOnly.maxPoints && String(request.deviceId) === String(deviceId) ? status : 'INIT';
