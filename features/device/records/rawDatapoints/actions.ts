import { action } from '@/core/sagas/operation';
import type { DeviceDatapoints, RawDatapointsRequest } from './types';

/** Dashboards and the analysis ask at once: each answer names its request, so that a waiter knows its own. */
export const RawDatapointsActions = {
  fetchRawDatapoints: action('FEATURES/DEVICE/RAW_DATAPOINTS/FETCH', (slug: string, deviceIds: readonly number[]) => ({
    payload: { slug, deviceIds },
  })),
  fetchRawDatapointsSuccess: action(
    'FEATURES/DEVICE/RAW_DATAPOINTS/SUCCESS',
    (datapointsList: readonly DeviceDatapoints[], request?: RawDatapointsRequest) => ({
      payload: { datapointsList },
      request,
    }),
  ),
  fetchRawDatapointsError: action(
    'FEATURES/DEVICE/RAW_DATAPOINTS/ERROR',
    (error: unknown, request?: RawDatapointsRequest) => ({ payload: { error }, request }),
  ),
  resetRawDatapointsState: action('FEATURES/DEVICE/RAW_DATAPOINTS/RESET'),
};

export const RawDatapointsActionTypes = {
  FETCH_RAW_DATAPOINTS: RawDatapointsActions.fetchRawDatapoints.type,
  FETCH_RAW_DATAPOINTS_SUCCESS: RawDatapointsActions.fetchRawDatapointsSuccess.type,
  FETCH_RAW_DATAPOINTS_FAILURE: RawDatapointsActions.fetchRawDatapointsError.type,
  RESET_RAW_DATAPOINTS_STATE: RawDatapointsActions.resetRawDatapointsState.type,
} as const;
