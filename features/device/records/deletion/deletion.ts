import { httpDelete } from '@/core/api/verbs';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { change } from '@/core/sagas/cloud';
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

/** The sensor leaves the lists when the device service tells everybody. */
export const deletion = change({
  asks: DeleteDeviceActions.deleteDeviceProgress,
  answers: DeleteDeviceActions.deleteDeviceSuccess,
  fails: DeleteDeviceActions.deleteDeviceFailure,
  send: ({ payload: { slug, deviceId } }) => httpDelete(`orgs/${slug}/devices/${deviceId}?force_delete=true`),
  spinner: () => DeleteDeviceActions.deleteDeviceProgress.type,
  done: () => 'Device deleted successfully!',
  tells: reasonOf,
});
