export interface DeviceDetails {
  /** 0 to 1; -1 when the phone doesn't say */
  batteryLevel: number;
  /** the name that the user gave the phone */
  phoneName: string;
  /** the board's name */
  device: string;
  deviceId: string;
  model: string;
  systemVersion: string;
  /** version with build number */
  readableVersion: string;
  isLocationEnabled: boolean;
}

export interface Device {
  isTabletDevice(): boolean;
  /** version text of the installed app */
  installedVersion(): string;
  readDeviceDetails(): Promise<DeviceDetails>;
}
