// The types of sensors that the organisation may use.
import { action } from '@/core/sagas/operation';

export interface DeviceTypeRecord {
  name: string;
  uuid: string;
}

export const GetDeviceTypeActions = {
  getDeviceTypes: action('FEATURES/DEVICE/FETCH_DEVICE_TYPE_PROGRESS', (slug: string) => ({ slug })),
  deviceTypeSuccess: action(
    'FEATURES/DEVICE/FETCH_DEVICE_DEVICE_TYPE_SUCCESS',
    (response: { results: readonly DeviceTypeRecord[] }) => ({ response }),
  ),
  deviceTypeFailure: action('FEATURES/DEVICE/FETCH_DEVICE_DEVICE_TYPE_FAILURE', (error: string) => ({ error })),
  resetDeviceTypeState: action('FEATURES/DEVICE/FETCH_DEVICE_TYPE_RESET_STATE'),
};

export const GetDeviceTypeActionTypes = {
  FETCH_DEVICE_TYPE_PROGRESS: GetDeviceTypeActions.getDeviceTypes.type,
  FETCH_DEVICE_TYPE_SUCCESS: GetDeviceTypeActions.deviceTypeSuccess.type,
  FETCH_DEVICE_TYPE_FAILURE: GetDeviceTypeActions.deviceTypeFailure.type,
  FETCH_DEVICE_TYPE_RESET_STATE: GetDeviceTypeActions.resetDeviceTypeState.type,
} as const;
