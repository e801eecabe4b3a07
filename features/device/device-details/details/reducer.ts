/*
 * Holds one sensor's record and how far its reading has come, from request to success or failure,
 * until a reset.
 */
import { type FetchStatus, reducerOf } from '@/core/reducer';
import type { DeviceRecord } from '@/core/records/device';
import { deviceDetailsActions as Actions } from './actions';

export interface DeviceDetailsState {
  status: FetchStatus;
  /** The sensor last asked for. */
  deviceId?: number | string;
  slug?: string;
  device?: DeviceRecord;
}

const initialState: DeviceDetailsState = { status: 'INIT' };

export const deviceSettingsReducer = reducerOf(initialState, on => {
  // Builds a new state without the old one, so no earlier record stays beside the new id.
  on(Actions.fetchDeviceDetails, (_, { payload }) => ({ status: 'PROGRESS', ...payload }));
  on(Actions.deviceDetailsSuccess, (state, { payload }) => ({ ...state, status: 'SUCCESS', device: payload }));
  on(Actions.deviceDetailsFailure, state => ({ ...state, status: 'ERROR', device: undefined }));
  on(Actions.resetDeviceDetails, () => initialState);
});
