// The roles of the current organisation, in the order of the service.
import { key, listOf, text } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import type { RoleRecord } from '../types';

const base = 'FEATURES/ORG_SETTINGS/USERS/ROLES_LIST';

export const RoleListActions = {
  fetchRoles: action(`${base}/FETCH`, (payload: string) => ({ payload })),
  fetchRolesSuccess: action(`${base}/SUCCESS`, (payload: readonly RoleRecord[]) => ({ payload })),
  fetchRolesFailure: action(`${base}/FAILURE`),
  resetState: action(`${base}/ROLES_RESET`),
};

export const RoleListActionTypes = {
  FETCH_ROLES: RoleListActions.fetchRoles.type,
  ROLES_SUCCESS: RoleListActions.fetchRolesSuccess.type,
  ROLES_FAILURE: RoleListActions.fetchRolesFailure.type,
  ROLES_RESET: RoleListActions.resetState.type,
} as const;

const roles = question({
  asks: RoleListActions.fetchRoles,
  answers: RoleListActions.fetchRolesSuccess,
  fails: RoleListActions.fetchRolesFailure,
  forgets: RoleListActions.resetState,
  send: async ({ payload: slug }) =>
    listOf<RoleRecord>(await httpGet(`orgs/${slug}/roles`), { role_id: key(text), display_name: text }),
  spinner: () => 'ROLES_LIST',
});

export const watchRolesList = roles.watch;
export const RolesDataReducer = roles.slice({ roles: [] as readonly RoleRecord[] }, ({ payload }) => ({
  roles: payload,
}));
