/**
 * Route parameters of two screens, which both open without any.
 */
export type BLEDeviceListRoutes = {
  BLEDeviceList: object | undefined;
};

export type BLEFrameworkTestRoutes = {
  BLEFrameworkTest: object | undefined;
};
