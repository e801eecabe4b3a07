import { type FetchStatus, reducerOf } from '@/core/reducer';
import type { DeviceRecord } from '@/core/records/device';
import { DeviceSettingsAction } from '../update/actions';
import { deviceDetailsActions as Actions } from './actions';

export interface DeviceDetailsState {
  status: FetchStatus;
  /** The sensor last asked for. */
  deviceId?: number | string;
  slug?: string;
  device?: DeviceRecord;
}

const initialState: DeviceDetailsState = { status: 'INIT' };

const isSame = (a?: number | string, b?: number | string) => Number(a) === Number(b);

export const deviceSettingsReducer = reducerOf(initialState, on => {
  on(Actions.fetchDeviceDetails, (_, { payload }) => ({ status: 'PROGRESS', ...payload }));
  // Ignores the answer to an older request: it would put one sensor's record under the id of another.
  on(Actions.deviceDetailsSuccess, (state, { payload }) =>
    isSame(state.deviceId, payload.id) ? { ...state, status: 'SUCCESS', device: payload } : state,
  );
  on(Actions.deviceDetailsFailure, state => ({ ...state, status: 'ERROR', device: undefined }));
  on(Actions.resetDeviceDetails, () => initialState);
  on(DeviceSettingsAction.updateDeviceSettingsSuccess, (state, { data: { requestData, responseData } }) => {
    const isShown =
      state.status === 'SUCCESS' && state.slug === requestData.slug && isSame(state.deviceId, requestData.id);
    return isShown ? { ...state, device: responseData as DeviceRecord | undefined } : state;
  });
});
