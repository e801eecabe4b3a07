// The datapoints of many sensors at once, as the cloud has them.
import { chunkArray } from '@/core/utils/lists';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { action, type ActionOf, madeBy } from '@/core/sagas/operation';
import { devicesPerRequest, getRawDeviceDatapoints } from './request';
import type { DeviceDatapoints } from './types';

interface RawDatapointsRequest {
  slug: string;
  deviceIds: readonly number[];
}

/** Each answer names its request, so that a waiter knows its own. */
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
const Actions = RawDatapointsActions;
type Request = ActionOf<typeof Actions.fetchRawDatapoints>;

export const RawDatapointsActionTypes = {
  FETCH_RAW_DATAPOINTS: Actions.fetchRawDatapoints.type,
  FETCH_RAW_DATAPOINTS_SUCCESS: Actions.fetchRawDatapointsSuccess.type,
  FETCH_RAW_DATAPOINTS_FAILURE: Actions.fetchRawDatapointsError.type,
  RESET_RAW_DATAPOINTS_STATE: Actions.resetRawDatapointsState.type,
} as const;

const ofMany = question({
  asks: Actions.fetchRawDatapoints,
  answers: madeBy(Actions.fetchRawDatapointsSuccess, (found: readonly DeviceDatapoints[], { payload }: Request) =>
    Actions.fetchRawDatapointsSuccess(found, payload),
  ),
  fails: madeBy(Actions.fetchRawDatapointsError, (_told: string, { payload }: Request, error: unknown) =>
    Actions.fetchRawDatapointsError(error, payload),
  ),
  forgets: Actions.resetRawDatapointsState,
  send: async ({ payload: { slug, deviceIds } }) => {
    const parts = chunkArray(deviceIds, devicesPerRequest).map(ids => getRawDeviceDatapoints(slug, ids));
    return (await Promise.all(parts)).flatMap(({ datapoints }) => datapoints);
  },
  tells: reasonOf,
});

export enum RawDeviceDatapointsStatus {
  INIT,
  FETCHING,
  READY,
  ERROR,
}

export interface RawDatapointsState {
  status: RawDeviceDatapointsStatus;
  datapointsList: readonly DeviceDatapoints[];
  /** The sensors last asked for. */
  deviceIdList: readonly number[];
  /** What was asked for last. */
  request?: RawDatapointsRequest;
}

export const watchRawDatapointListSaga = ofMany.watch;
export const rawDatapoints = ofMany.slice<RawDatapointsState>(
  { status: RawDeviceDatapointsStatus.INIT, datapointsList: [], deviceIdList: [] },
  ({ payload }) => ({ datapointsList: payload.datapointsList }),
  on => {
    on(Actions.fetchRawDatapoints, (state, { payload }) => ({
      ...state,
      status: RawDeviceDatapointsStatus.FETCHING,
      deviceIdList: payload.deviceIds,
      request: payload,
    }));
    on(Actions.fetchRawDatapointsError, state => ({
      ...state,
      status: RawDeviceDatapointsStatus.ERROR,
      datapointsList: [],
    }));
  },
);
