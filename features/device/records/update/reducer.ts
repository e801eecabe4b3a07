import { reducerOf } from '@/core/reducer';
import { DeviceSettingsAction as Actions, type DeviceSettingsUpdateRequest } from './actions';

export enum DeviceSettingsUpdateStatus {
  INIT,
  PROGRESS,
  READY,
  ERROR,
}

export interface DeviceSettingsUpdateState {
  status: DeviceSettingsUpdateStatus;
  /** The service's answer to the last call of the last update that went well. */
  deviceUpdateDetails?: unknown;
  requestData?: DeviceSettingsUpdateRequest;
}

const initial: DeviceSettingsUpdateState = { status: DeviceSettingsUpdateStatus.INIT };

export const deviceDetailsUpdateReducer = reducerOf(initial, on => {
  on(Actions.updateDeviceSettings, state => ({ ...state, status: DeviceSettingsUpdateStatus.PROGRESS }));
  on(Actions.updateDeviceSettingsSuccess, (_, { data }) => ({
    status: DeviceSettingsUpdateStatus.READY,
    deviceUpdateDetails: data.responseData,
    requestData: data.requestData,
  }));
  on(Actions.updateDeviceSettingsFailure, (state, { data }) => ({
    ...state,
    status: DeviceSettingsUpdateStatus.ERROR,
    requestData: data.requestData,
  }));
  on(Actions.updateDeviceSettingsReset, () => initial);
});
