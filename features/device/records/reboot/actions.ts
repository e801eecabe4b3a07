import { action } from '@/core/sagas/operation';

export interface RebootRequest {
  slug: string;
  device_id: number | string;
  /** What the service is sent, as it is. */
  params: object;
}

const area = 'FEATURES/DEVICE/DEVICE_DETAILS/SETTINGS/GENERAL_SETTINGS';

export const rebootDeviceActions = {
  rebootDevice: action(`${area}/REBOOT_DEVICE_PROGRESS`, (payload: RebootRequest) => ({ payload })),
  rebootDeviceSuccess: action(`${area}/REBOOT_DEVICE_SUCCESS`, (payload: object) => ({ payload })),
  rebootDeviceFailure: action(`${area}/REBOOT_DEVICE_FAILURE`, (payload: unknown) => ({ payload })),
  resetRebootDevice: action(`${area}/REBOOT_DEVICE_RESET`),
};

export const REBOOT_DEVICE_ACTION_TYPES = {
  REBOOT_DEVICE_PROGRESS: rebootDeviceActions.rebootDevice.type,
  REBOOT_DEVICE_SUCCESS: rebootDeviceActions.rebootDeviceSuccess.type,
  REBOOT_DEVICE_FAILURE: rebootDeviceActions.rebootDeviceFailure.type,
  REBOOT_DEVICE_RESET: rebootDeviceActions.resetRebootDevice.type,
} as const;
