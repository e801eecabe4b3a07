/** The two screens of the organisation's settings; the values are what the sidebar shows. */
export enum OrgSettingsType {
  USERS = 'Users',
  GROUPS = 'Groups',
}
