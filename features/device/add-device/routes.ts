import type { DeviceRecord } from '@/core/records/device';
import type { SensorOrientation } from '@/core/records/orientation';
import type { ProvisionLinkType } from '@/core/records/provisionLink';

export interface ScanDeviceProvParams {
  /** The device that the sensor is for. */
  softDeviceInfo?: DeviceRecord;
  provisionLinkType?: ProvisionLinkType;
  /** Without network: new photos of a sensor that is set up already. */
  isOfflinePhotoSync?: boolean;
  /** Where the device belongs, if not to the organisation on screen. */
  deviceSlug?: string;
  /** How the picker shows the sensor at first. */
  orientationId?: string;
}

export type ProvisionDeviceRoutes = {
  ScanDeviceProvScreen: ScanDeviceProvParams | undefined;
  /** Tells its choice by an event and goes back. */
  DeviceOrientationScreen:
    | { deviceOrientation: Partial<SensorOrientation>; sensorName?: string; isOfSettings?: boolean }
    | undefined;
};

export type RebootDeviceRoutes = {
  RebootDeviceScreen: undefined;
};

export type BatteryReplaceRoutes = {
  BLEBatteryReplaceScreen: undefined;
};
