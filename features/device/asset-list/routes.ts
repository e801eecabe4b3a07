export type AssetListRoutes = {
  DeviceList: undefined;
  CreateGroupContainer: { navSource?: string } | undefined;
  NoOrgScreen: undefined;
};
