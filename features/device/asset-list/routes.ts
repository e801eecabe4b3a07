export type AssetListRoutes = {
  DeviceList: object | undefined;
  CreateGroupContainer: { navSource?: string } | undefined;
  NoOrgScreen: undefined;
};
