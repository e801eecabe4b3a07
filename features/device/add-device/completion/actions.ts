/*
 * Makes the begin, success and failure actions that completeProvisioning hands to step, with types
 * that share one prefix.
 */
import { action } from '@/core/sagas/operation';

const area = 'DEVICE/PROVISIONING/PROVISION_DEVICE_HANDLER';

export const ProvisionDeviceHandlerActions = {
  initProvisionDeviceHandler: action(`${area}/INIT`, (slug: string, deviceId: number) => ({ slug, deviceId })),
  provisionDeviceHandlerSuccess: action(`${area}/SUCCESS`),
  provisionDeviceHandlerFailure: action(`${area}/FAILURE`, (error: string) => ({ error })),
};
