import type { DeviceRecord } from '@/core/records/device';
import { action } from '@/core/sagas/operation';

export interface DeviceSettingsUpdateRequest {
  slug: string;
  /** Names the sensor, and its profile too. */
  id: number | string;
  deviceName?: string;
  description?: string;
  location?: { lat: number; long: number };
  /** What stood there when the user began: a colleague may have changed the same thing since. */
  before?: Partial<Pick<DeviceRecord, 'name' | 'description' | 'location'>>;
  /** Sent only when both intervals are given. */
  cloud_update_interval_bat_fe?: unknown;
  cloud_update_interval_pwr_fe?: unknown;
  operating_hours?: unknown;
  cloud_update_interval?: unknown;
  sim_config?: unknown;
  /** The user waits for it: spinner and toasts. */
  isShowProgress?: boolean;
  isPowertrain?: boolean;
}

const area = 'FEATURES/DEVICE/DEVICE_DETAILS/SETTINGS/GENERAL_SETTINGS';

/** Answers carry the very request, by which its sender recognises them. */
export const DeviceSettingsAction = {
  updateDeviceSettings: action(`${area}/UPDATE_DEVICE_SETTINGS`, (payload: DeviceSettingsUpdateRequest) => ({
    payload,
  })),
  updateDeviceSettingsSuccess: action(
    `${area}/UPDATE_DEVICE_SETTINGS_SUCCESS`,
    (requestData: DeviceSettingsUpdateRequest, responseData?: unknown) => ({ data: { requestData, responseData } }),
  ),
  updateDeviceSettingsFailure: action(
    `${area}/UPDATE_DEVICE_SETTINGS_FAILURE`,
    (requestData: DeviceSettingsUpdateRequest, error: unknown) => ({ data: { requestData, error } }),
  ),
  updateDeviceSettingsReset: action(`${area}/RESET_DEVICE_SETTINGS`),
  updateDeviceCPM: action(
    `${area}/UPDATE_DEVICE_CPM`,
    (slug: string, deviceId: number | string, payloadObj: unknown) => ({ payload: { slug, deviceId, payloadObj } }),
  ),
};

export const UpdateDeviceSettingsActionTypes = {
  UPDATE_DEVICE_SETTINGS: DeviceSettingsAction.updateDeviceSettings.type,
  UPDATE_DEVICE_SETTINGS_SUCCESS: DeviceSettingsAction.updateDeviceSettingsSuccess.type,
  UPDATE_DEVICE_SETTINGS_FAILURE: DeviceSettingsAction.updateDeviceSettingsFailure.type,
  RESET_DEVICE_SETTINGS: DeviceSettingsAction.updateDeviceSettingsReset.type,
  UPDATE_DEVICE_CPM: DeviceSettingsAction.updateDeviceCPM.type,
} as const;
