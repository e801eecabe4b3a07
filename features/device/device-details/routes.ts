export type DeviceDetailsRoutes = {
  DeviceDetails: object | undefined;
  DeviceSensorList: object | undefined;
  SensorSettings: object | undefined;
};
