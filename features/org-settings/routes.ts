interface FromSidebar {
  subscreen?: string;
  navigateTS?: number;
}

export type OrgSettingsRoutes = {
  UsersList: FromSidebar | undefined;
  InviteUser: undefined;
};

export type OrgSettingsGroupsRoutes = {
  AssetGroupList: FromSidebar | undefined;
};
