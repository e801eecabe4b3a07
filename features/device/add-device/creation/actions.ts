import { action } from '@/core/sagas/operation';
import type { CreateDeviceRequestData } from '../cloud/types';

const area = 'DEVICE/PROVISIONING/CREATE_DEVICE_HANDLER';

export interface DeviceProfilesParams {
  slug: string;
  deviceType: string;
}

export interface CreateDeviceParams {
  slug: string;
  data: CreateDeviceRequestData;
}

/** What a run must be told of the device that its sensor belongs to from now on. */
export interface LinkResult {
  deviceId?: number;
  orgUUID?: string;
}

export const CreateDeviceHandlerActions = {
  initGetDeviceProfiles: action(`${area}/INITIATE_GET_DEVICE_PROFILES`, (params: DeviceProfilesParams) => ({
    ...params,
  })),
  createDeviceHandlerGetDeviceProfilesSuccess: action(`${area}/SUCCESS_DEVICE_PROFILE`),
  createDeviceHandlerGetDeviceProfilesError: action(`${area}/FAILURE_DEVICE_PROFILE`, (error: string) => ({ error })),
  /** Sent by the form for a new device; `remember` keeps the network's password on the phone. */
  submitCreateDeviceHandler: action(
    `${area}/SUBMIT_CREATE_DEVICE`,
    (params: CreateDeviceParams, remember?: boolean) => ({ remember, ...params }),
  ),
  initCreateDeviceHandler: action(`${area}/INITIATE_CREATE_DEVICE`, (params: CreateDeviceParams) => ({ ...params })),
  createDeviceHandlerSuccess: action(`${area}/SUCCESS_CREATE_DEVICE`, (result: LinkResult) => ({ ...result })),
  createDeviceHandlerFailure: action(`${area}/FAILURE_CREATE_DEVICE`, (error: string) => ({ error })),
};
