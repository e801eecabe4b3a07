import { action } from '@/core/sagas/operation';
import type { NetworkType, WiFiDetails } from '../cloud/types';
import type { FailureTexts } from '../validity/actions';

const area = 'DEVICE/PROVISIONING/REQUEST_PROVISION_DEVICE_HANDLER';

export interface RequestProvisionParams {
  slug: string;
  deviceId: number;
  serialNumber: string;
  deviceNetworkType: NetworkType;
  orgUUID: string;
  wifiDetails?: WiFiDetails;
  orientationId: string;
  profileUUID?: string;
}

export const RequestProvisionDeviceHandlerActions = {
  initRequestProvisionHandler: action(`${area}/INIT`, (params: RequestProvisionParams) => ({ ...params })),
  requestProvisionHandlerSuccess: action(`${area}/SUCCESS`),
  requestProvisionHandlerFailure: action(`${area}/FAILURE`, (failure: FailureTexts) => ({ ...failure })),
};
