export interface DeviceIntegrity {
  /** Whether the phone's own protection is in place; undefined when the phone doesn't tell in time. */
  checkDeviceIntegrity(): Promise<boolean | undefined>;
}
