export type ProvisionDeviceRoutes = {
  ScanDeviceProvScreen: object | undefined;
};

export type RebootDeviceRoutes = {
  RebootDeviceScreen: object | undefined;
};

export type BatteryReplaceRoutes = {
  BLEBatteryReplaceScreen: object | undefined;
};
