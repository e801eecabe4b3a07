import type { DeviceDetailsParams } from './screens/tabs';

export type DeviceDetailsRoutes = {
  DeviceDetails: DeviceDetailsParams;
  /** The sensor's profile, to be switched and changed. */
  DeviceSensorList: { deviceId: number | string; profileUUID?: string };
  SensorSettings: object | undefined;
};
