import { action } from '@/core/sagas/operation';

export const DeleteDeviceActions = {
  deleteDeviceProgress: action(
    'FEATURES/DEVICE/DELETE_DEVICE/DELETE_DEVICE_PROGRESS',
    (payload: { slug: string; deviceId: number | string }) => ({ payload }),
  ),
  deleteDeviceSuccess: action('FEATURES/DEVICE/DELETE_DEVICE/DELETE_DEVICE_SUCCESS'),
  deleteDeviceFailure: action('FEATURES/DEVICE/DELETE_DEVICE/DELETE_DEVICE_FAILURE'),
};

export const DeleteDeviceActionTypes = {
  DELETE_DEVICE_PROGRESS: DeleteDeviceActions.deleteDeviceProgress.type,
  DELETE_DEVICE_SUCCESS: DeleteDeviceActions.deleteDeviceSuccess.type,
  DELETE_DEVICE_FAILURE: DeleteDeviceActions.deleteDeviceFailure.type,
} as const;
