/*
 * Actions that report how the deletion of a sensor goes; only the progress one prepares a payload,
 * to name the sensor.
 */
import { action } from '@/core/sagas/operation';

export const DeleteDeviceActions = {
  deleteDeviceProgress: action(
    'FEATURES/DEVICE/DELETE_DEVICE/DELETE_DEVICE_PROGRESS',
    (payload: { slug: string; deviceId: number | string }) => ({ payload }),
  ),
  deleteDeviceSuccess: action('FEATURES/DEVICE/DELETE_DEVICE/DELETE_DEVICE_SUCCESS'),
  deleteDeviceFailure: action('FEATURES/DEVICE/DELETE_DEVICE/DELETE_DEVICE_FAILURE'),
};
