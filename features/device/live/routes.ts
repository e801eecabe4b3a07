export type LiveRoutes = {
  ScanDeviceOscScreen: object | undefined;
};
