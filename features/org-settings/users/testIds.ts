const prefix = 'FEATURES/ORG-SETTINGS/USER-MANAGEMENT/COMPONENTS/USER-LIST';

export const UserListTestIDs = {
  SIDEBAR_MENU: `${prefix}/SIDEBAR_MENU`,
  USER_CARD: `${prefix}/USER_CARD`,
  BOTTOM_SHEET: `${prefix}/BOTTOM_SHEET`,
  BTN_INVITE_USER: `${prefix}/BTN_INVITE_USER`,
  BTN_SEARCH: `${prefix}/BTN_SEARCH`,
} as const;
