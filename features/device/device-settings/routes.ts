import type { SensorCard } from './options/sheets';

export type DeviceSettingsRoutes = {
  /** The sensor's profile, to be switched and changed. */
  DeviceSensorList: { deviceId: number | string; profileUUID?: string };
  SensorSettings:
    | {
        sensorType: SensorCard;
        isStructborne?: boolean;
        /** The structure-borne microphone is switched on. */
        isEnable?: boolean;
      }
    | undefined;
};
