import type { HistoricalDataResponse } from '@/core/records/datapoint';
import { action } from '@/core/sagas/operation';
import type { NewestReadings } from './requests';

const base = 'FEATURES/DEVICE/DEVICE_DATA/FETCH_HISTORICAL_DATA';

/** Several screens ask at once: each answer names its request, so that a waiter knows its own. */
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

export const DeviceHistoricalDataFetchActionTypes = {
  FETCH_HISTORICAL_DATA: DeviceHistoricalDataFetchActions.fetchHistoricalData.type,
  FETCH_HISTORICAL_DATA_SUCCESS: DeviceHistoricalDataFetchActions.fetchHistoricalDataSuccess.type,
  FETCH_HISTORICAL_DATA_FAILURE: DeviceHistoricalDataFetchActions.fetchHistoricalDataFailure.type,
  FETCH_HISTORICAL_DATA_RESET: DeviceHistoricalDataFetchActions.resetHistoricalData.type,
} as const;
