import { action } from '@/core/sagas/operation';

const area = 'DEVICE/PROVISIONING/DEVICE_REGISTRATION_CHECKER';

export interface DeviceRegistrationParams {
  slug: string;
  serialNumber: string;
  deviceType: string;
}

export const DeviceRegisterationCheckerActions = {
  initiateCheckDeviceRegistration: action(`${area}/INIT`, (params: DeviceRegistrationParams) => ({ ...params })),
  deviceRegistrationCheckerSuccess: action(`${area}/SUCCESS`),
  deviceRegistrationCheckerFailure: action(`${area}/FAILURE`, (error: string) => ({ error })),
};
