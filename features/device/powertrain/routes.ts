export type PowertrainsRoutes = {
  PowertrainsScreen: object | undefined;
  CreatePowertrainContainer: object | undefined;
  SelectDeviceScreen: object | undefined;
  SelectDatapointScreen: object | undefined;
};
