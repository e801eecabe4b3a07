export enum ROLES_DETAILS_STATUS {
  INIT,
  FETCHING_ROLES_DETAILS,
  READY,
  ERROR,
}

export enum ROLES_ORG_ACTIONS_STATUS {
  INIT,
  FETCHING_ROLES_ORG_ACTIONS_LIST,
  READY,
  ERROR,
}

export enum ROLES_ACTIONS_STATUS {
  INIT,
  FETCHING_ROLES_ACTIONS_LIST,
  READY,
  ERROR,
}

export enum ROLES_UPDATE_STATUS {
  INIT,
  PROGRESS,
  READY,
  ERROR,
}

/** One thing that roles of an organisation can be allowed to do. */
export interface OrgActionRecord {
  name: string;
  uuid: string;
  display_name: string;
  /** "create", "read", "update" and "delete" have a column; others belong to their row only. */
  action_type: string;
  resource_type: string;
}

export interface RoleActionGrant {
  action_uuid: string;
}

export interface PermissionEntry extends OrgActionRecord {
  allow: boolean;
}

export interface PermissionMatrix {
  edit: boolean;
  groupsResourceType: Record<string, PermissionEntry[]>;
}

export const columns = ['create', 'read', 'update', 'delete'] as const;
export type Column = (typeof columns)[number];

export interface ColumnCounter {
  total: number;
  selected: number;
}

export interface RolesDetailsState {
  status: ROLES_DETAILS_STATUS;
  RolesDetailsData: unknown;
}

export interface RolesUpdateState {
  status: ROLES_UPDATE_STATUS;
  RolesUpdateData: unknown;
}

export interface RolesOrgActionsState {
  statusOrgActions: ROLES_ORG_ACTIONS_STATUS;
  /**
   * Empty at first; then the list of the organisation's actions; once the role's rights are known, a matrix of them.
   */
  rolesPermissions: PermissionEntry[] | PermissionMatrix;
}

export type RolesActionsState = RolesOrgActionsState & { statusRoleActions: ROLES_ACTIONS_STATUS } & Partial<
    Record<Column, ColumnCounter>
  >;

export interface RoleRequest {
  slug: string;
  roleId: string;
}

export interface RoleUpdateRequest {
  slug: string;
  role: string;
  dataActions: unknown[];
}
