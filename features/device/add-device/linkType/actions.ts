import { action } from '@/core/sagas/operation';
import type { NetworkType, WiFiDetails } from '../cloud/types';
import type { LinkResult } from '../creation/actions';
import type { ProvisionLinkType } from '@/core/records/provisionLink';

const area = 'DEVICE/PROVISIONING/LINK_TYPE_HANDLER/LINK_TYPE_SUBMODULE';

export interface PositionRecord {
  coords: { latitude: number; longitude: number };
}

export interface LinkTypeParams {
  provisionLinkType: ProvisionLinkType;
  /** Never rejects: when no position is found in time, it gives the configured one. */
  locationPromise: Promise<PositionRecord>;
  serialNumber: string;
  deviceNetworkType: NetworkType;
  slug: string;
  deviceTypeUUIDFromDevice: string;
  /** The device that the sensor is for. */
  softDeviceId: number;
  wifiDetails?: WiFiDetails;
}

export const LinkTypeSubmoduleActions = {
  initiateLinkTypeSubmodule: action(`${area}/INIT`, (params: LinkTypeParams) => ({ ...params })),
  linkTypeSubmoduleSuccess: action(`${area}/SUCCESS`, (result: LinkResult) => ({ ...result })),
  linkTypeSubmoduleFailure: action(`${area}/FAILURE`, (error: string) => ({ error })),
};
