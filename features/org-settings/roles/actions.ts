import { action } from '@/core/sagas/operation';
import type { RoleRecord } from '../types';

export const RoleListActions = {
  fetchRoles: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/FETCH', (payload: string) => ({ payload })),
  fetchRolesSuccess: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/SUCCESS', (payload: RoleRecord[]) => ({ payload })),
  fetchRolesFailure: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/FAILURE'),
  resetState: action('FEATURES/ORG_SETTINGS/USERS/ROLES_LIST/ROLES_RESET'),
};

export const RoleListActionTypes = {
  FETCH_ROLES: RoleListActions.fetchRoles.type,
  ROLES_SUCCESS: RoleListActions.fetchRolesSuccess.type,
  ROLES_FAILURE: RoleListActions.fetchRolesFailure.type,
  ROLES_RESET: RoleListActions.resetState.type,
} as const;
