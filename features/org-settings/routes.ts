export type OrgSettingsRoutes = {
  UsersList: { navigateTS?: number } | undefined;
  InviteUser: object | undefined;
};

export type OrgSettingsGroupsRoutes = {
  AssetGroupList: undefined;
};
