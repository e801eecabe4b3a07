export type PowertrainsRoutes = {
  PowertrainsScreen: object | undefined;
  CreatePowertrainContainer: object | undefined;
  SelectDeviceScreen: object | undefined;
  SelectDatapointScreen: object | undefined;
};

/** The tabs of the powertrains' screen. */
export type PowertrainTabRoutes = {
  Sensor: undefined;
  Images: undefined;
  Trends: undefined;
  Alarms: undefined;
  Anomaly: undefined;
};
