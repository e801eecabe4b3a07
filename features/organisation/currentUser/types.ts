/** Something that a role allows; `name` is the name of a permission. */
export interface RoleAction {
  name: string;
}

/** The signed-in user as the current organisation knows them. Empty until it has loaded. */
export interface UserSelfRecord {
  first_name?: string;
  last_name?: string;
  email?: string;
  role?: { id?: string; name?: string };
  role_actions?: readonly RoleAction[];
}

export interface UserUpdate {
  slug: string;
  firstName: string;
  lastName: string;
  systemUnit: string;
}

export enum USER_UPDATE_STATUS {
  INIT,
  FETCHING_USER,
  UPDATING_USER,
  READY,
  ERROR,
}

export enum CHANGE_PASSWORD_STATUS {
  INIT,
  SUCCESS,
  ERROR,
}
