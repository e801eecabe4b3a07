import { action } from '@/core/sagas/operation';
import type { PhotosData } from '@/features/device/photos/public';
import type { PositionRecord } from '../linkType/actions';
import type { ProvisionLinkType } from '@/core/records/provisionLink';

const area = 'DEVICE/PROVISIONING/MASTER_CONTROLLER';

export interface StartProvMasterControllerParams {
  slug: string;
  /** As the sensor advertises itself. */
  deviceTypeFromDevice: string;
  provisionLinkType: ProvisionLinkType;
  /** Where the installer is; looked for since the run began. */
  locationPromise: Promise<PositionRecord>;
  orientationId: string;
  profileUUID?: string;
  photosData: PhotosData;
  /** Only for a new network: the sensor that is meant. */
  serialNumberFromSettingsState?: string;
  deviceTypeUUIDFromSoftDeviceInfo?: string;
  /** The device that the installer chose. */
  softDeviceId?: number;
}

export interface ProvisionedDevice {
  deviceID: number;
  serialNumber: string;
  orgUUID: string;
}

export const ProvisionMasterControllerActions = {
  startProvisionMasterController: action(`${area}/START`, (params: StartProvMasterControllerParams) => ({
    ...params,
  })),
  /** A sensor that only got another network has no device details. */
  provisionMasterControllerSuccess: action(`${area}/SUCCESS`, (deviceDetails?: ProvisionedDevice) => ({
    deviceDetails,
  })),
  provisionMasterControllerFailure: action(`${area}/FAILURE`, (errorTitle: string, errorMessage: string) => ({
    errorTitle,
    errorMessage,
  })),
  resetProvisionMasterController: action(`${area}/RESET`),
};
