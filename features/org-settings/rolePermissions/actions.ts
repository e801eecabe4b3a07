import { action } from '@/core/sagas/operation';
import type { OrgActionRecord, RoleActionGrant, RoleRequest, RoleUpdateRequest } from './types';

const noPayload = () => ({ payload: false });

export const rolesDetailsActions = {
  fetchRolesDetails: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/FETCH_ROLES_DETAILS', (payload: RoleRequest) => ({
    payload,
  })),
  fetchRolesDetailsSuccess: action(
    'FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/FETCH_ROLES_DETAILS_SUCCESS',
    (payload: unknown) => ({ payload }),
  ),
  fetchRolesDetailsFailure: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/FETCH_ROLES_DETAILS_FAILURE'),
  resetRolesDetails: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/FETCH_ROLES_DETAILS_RESET', noPayload),
};

export const rolesActionsOrg = {
  fetchRolesOrgList: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/FETCH_ACTIONS_ORG', (payload: RoleRequest) => ({
    payload,
  })),
  fetchRolesOrgSuccess: action(
    'FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/FETCH_ACTIONS_SUCCESS',
    (payload: OrgActionRecord[], { payload: role }: { payload: RoleRequest }) => ({ payload, role }),
  ),
  fetchRolesOrgFailure: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/FETCH_ACTIONS_FAILURE'),
  resetRolesOrg: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/FETCH_ACTIONS_RESET', noPayload),
};

export const roleActions = {
  fetchRolesActions: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/FETCH_ACTIONS_ROLE', (payload: RoleRequest) => ({
    payload,
  })),
  fetchRolesActionsSuccess: action(
    'FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/FETCH_ACTIONS_ROLE_SUCCESS',
    (payload: RoleActionGrant[]) => ({ payload }),
  ),
  fetchRolesActionsFailure: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/FETCH_ACTIONS_ROLE_FAILURE'),
  resetRolesActions: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/FETCH_ACTIONS_ROLE_RESET', noPayload),
  resourceTypeAction: action(
    'FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/RESOURCE_TYPE',
    (resourceType: string, changeFlag: boolean) => ({ payload: { resourceType, changeFlag } }),
  ),
  editRoles: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/EDIT_ROLE'),
  crudAllActions: action(
    'FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/CRUD_ALL_ROLES',
    (actionType: string, changeFlag: boolean) => ({ payload: { actionType, changeFlag } }),
  ),
  /** Switches a single action, by its id. The name is misleading. */
  selectAllActions: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/SELECT_ALL_ROLES', (id: string, flag: boolean) => ({
    payload: { id, flag },
  })),
};

export const rolesUpdateActions = {
  updateRole: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/UPDATE_ROLE_INIT', (payload: RoleUpdateRequest) => ({
    payload,
  })),
  updateRoleSucccess: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/UPDATE_ROLE_SUCCESS', (payload: unknown) => ({
    payload,
  })),
  updateRoleFailure: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/UPDATE_ROLE_FAILURE', (error: unknown) => ({
    error,
  })),
  updateRoleReset: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/UPDATE_ROLE_RESET', noPayload),
};

export const ROLES_DETAILS_ACTIONS = {
  FETCH_ROLES_DETAILS: rolesDetailsActions.fetchRolesDetails.type,
  FETCH_ROLES_DETAILS_SUCCESS: rolesDetailsActions.fetchRolesDetailsSuccess.type,
  FETCH_ROLES_DETAILS_FAILURE: rolesDetailsActions.fetchRolesDetailsFailure.type,
  FETCH_ROLES_DETAILS_RESET: rolesDetailsActions.resetRolesDetails.type,
} as const;

export const ROLES_UPDATE_ACTION_TYPES = {
  ...ROLES_DETAILS_ACTIONS,
  FETCH_ACTIONS_ORG: rolesActionsOrg.fetchRolesOrgList.type,
  FETCH_ACTIONS_SUCCESS: rolesActionsOrg.fetchRolesOrgSuccess.type,
  FETCH_ACTIONS_FAILURE: rolesActionsOrg.fetchRolesOrgFailure.type,
  FETCH_ACTIONS_RESET: rolesActionsOrg.resetRolesOrg.type,
  FETCH_ACTIONS_ROLE: roleActions.fetchRolesActions.type,
  FETCH_ACTIONS_ROLE_SUCCESS: roleActions.fetchRolesActionsSuccess.type,
  FETCH_ACTIONS_ROLE_FAILURE: roleActions.fetchRolesActionsFailure.type,
  FETCH_ACTIONS_ROLE_RESET: roleActions.resetRolesActions.type,
  RESOURCE_TYPE: roleActions.resourceTypeAction.type,
  EDIT_ROLES: roleActions.editRoles.type,
  CRUD_ALL_ROLES: roleActions.crudAllActions.type,
  SELECT_ALL_ROLES: roleActions.selectAllActions.type,
  UPDATE_ROLE_INIT: rolesUpdateActions.updateRole.type,
  UPDATE_ROLE_SUCCESS: rolesUpdateActions.updateRoleSucccess.type,
  UPDATE_ROLE_FAILURE: rolesUpdateActions.updateRoleFailure.type,
  UPDATE_ROLE_RESET: rolesUpdateActions.updateRoleReset.type,
} as const;
