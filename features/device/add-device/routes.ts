import type { SensorOrientation } from '@/core/records/orientation';

export type ProvisionDeviceRoutes = {
  ScanDeviceProvScreen: object | undefined;
  /** Tells its choice by an event and goes back. */
  DeviceOrientationScreen: { deviceOrientation: SensorOrientation };
};

export type RebootDeviceRoutes = {
  RebootDeviceScreen: object | undefined;
};

export type BatteryReplaceRoutes = {
  BLEBatteryReplaceScreen: object | undefined;
};
