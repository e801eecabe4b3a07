import { httpPost } from '@/core/api/verbs';
import { change } from '@/core/sagas/cloud';
import { action, madeBy } from '@/core/sagas/operation';

interface RebootRequest {
  slug: string;
  device_id: number | string;
  /** What the service is sent, as it is. */
  params: object;
}

const area = 'FEATURES/DEVICE/DEVICE_DETAILS/SETTINGS/GENERAL_SETTINGS';

export const rebootDeviceActions = {
  rebootDevice: action(`${area}/REBOOT_DEVICE_PROGRESS`, (payload: RebootRequest) => ({ payload })),
  rebootDeviceSuccess: action(`${area}/REBOOT_DEVICE_SUCCESS`, (payload: unknown) => ({ payload })),
  rebootDeviceFailure: action(`${area}/REBOOT_DEVICE_FAILURE`, (payload: unknown) => ({ payload })),
  resetRebootDevice: action(`${area}/REBOOT_DEVICE_RESET`),
};
const Actions = rebootDeviceActions;

export const REBOOT_DEVICE_ACTION_TYPES = {
  REBOOT_DEVICE_PROGRESS: Actions.rebootDevice.type,
  REBOOT_DEVICE_SUCCESS: Actions.rebootDeviceSuccess.type,
  REBOOT_DEVICE_FAILURE: Actions.rebootDeviceFailure.type,
  REBOOT_DEVICE_RESET: Actions.resetRebootDevice.type,
} as const;

/** Success means that the command is accepted: the sensor hears of it at its next contact. */
const reboot = change({
  asks: Actions.rebootDevice,
  answers: Actions.rebootDeviceSuccess,
  fails: madeBy(Actions.rebootDeviceFailure, (_told: string, _request: unknown, error: unknown) =>
    Actions.rebootDeviceFailure(error),
  ),
  forgets: Actions.resetRebootDevice,
  send: ({ payload: { slug, device_id, params } }) => httpPost(`orgs/${slug}/devices/${device_id}/actions`, params),
  spinner: () => 'REBOOT_DEVICE',
  done: () => 'Device reboot command sent',
  tells: () => 'Failed to reboot device',
});

export enum REBOOT_DEVICE_STATUS {
  INIT,
  REBOOT_DEVICE_PROGRESS,
  READY,
  ERROR,
  RESET,
}

interface RebootDeviceState {
  status: REBOOT_DEVICE_STATUS;
  data: unknown;
}

export const watchRebootDeviceSaga = reboot.watch;
export const rebootDeviceReducer = reboot.slice<RebootDeviceState>(
  { status: REBOOT_DEVICE_STATUS.INIT, data: {} },
  ({ payload }) => ({ data: payload }),
);
