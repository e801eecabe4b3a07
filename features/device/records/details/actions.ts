import { action } from '@/core/sagas/operation';
import type { DeviceRecord } from '@/core/records/device';

export const deviceDetailsActions = {
  fetchDeviceDetails: action('FEATURES/DEVICE/DEVICE_DETAILS/FETCH', (slug: string, deviceId: number | string) => ({
    payload: { slug, deviceId },
  })),
  deviceDetailsSuccess: action('FEATURES/DEVICE/DEVICE_DETAILS/FETCH/SUCCESS', (payload: DeviceRecord) => ({
    payload,
  })),
  deviceDetailsFailure: action('FEATURES/DEVICE/DEVICE_DETAILS/FETCH/FAILURE'),
  resetDeviceDetails: action('FEATURES/DEVICE/DEVICE_DETAILS/RESET'),
};

export const DEVICE_DETAILS_ACTIONS = {
  DEVICE_DETAILS: deviceDetailsActions.fetchDeviceDetails.type,
  DEVICE_DETAILS_SUCCESS: deviceDetailsActions.deviceDetailsSuccess.type,
  DEVICE_DETAILS_FAILURE: deviceDetailsActions.deviceDetailsFailure.type,
  RESET_DEVICE_DETAILS: deviceDetailsActions.resetDeviceDetails.type,
} as const;
