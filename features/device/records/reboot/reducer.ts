import { reducerOf } from '@/core/reducer';
import { rebootDeviceActions as Actions } from './actions';

export enum REBOOT_DEVICE_STATUS {
  INIT,
  REBOOT_DEVICE_PROGRESS,
  READY,
  ERROR,
  RESET,
}

export interface RebootDeviceState {
  status: REBOOT_DEVICE_STATUS;
  data: object;
}

const initial: RebootDeviceState = { status: REBOOT_DEVICE_STATUS.INIT, data: {} };

export const rebootDeviceReducer = reducerOf(initial, on => {
  on(Actions.rebootDevice, () => ({ status: REBOOT_DEVICE_STATUS.REBOOT_DEVICE_PROGRESS, data: {} }));
  on(Actions.rebootDeviceSuccess, (_, { payload }) => ({ status: REBOOT_DEVICE_STATUS.READY, data: payload }));
  on(Actions.rebootDeviceFailure, state => ({ ...state, status: REBOOT_DEVICE_STATUS.ERROR }));
  on(Actions.resetRebootDevice, () => initial);
});
