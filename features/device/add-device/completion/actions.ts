import { action } from '@/core/sagas/operation';

const area = 'DEVICE/PROVISIONING/PROVISION_DEVICE_HANDLER';

export const ProvisionDeviceHandlerActions = {
  initProvisionDeviceHandler: action(`${area}/INIT`, (slug: string, deviceId: number) => ({ slug, deviceId })),
  provisionDeviceHandlerSuccess: action(`${area}/SUCCESS`),
  provisionDeviceHandlerFailure: action(`${area}/FAILURE`, (error: string) => ({ error })),
};

export const ProvisionDeviceHandlerActionTypes = {
  INIT_PROVISION_DEVICE_HANDLER: ProvisionDeviceHandlerActions.initProvisionDeviceHandler.type,
  SUCCESS_PROVISION_DEVICE_HANDLER: ProvisionDeviceHandlerActions.provisionDeviceHandlerSuccess.type,
  FAILURE_PROVISION_DEVICE_HANDLER: ProvisionDeviceHandlerActions.provisionDeviceHandlerFailure.type,
} as const;
