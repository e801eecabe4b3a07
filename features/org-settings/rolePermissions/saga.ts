import { put, takeEvery } from 'typed-redux-saga';
import { key, listOf, text } from '@/core/api/shape';
import { httpGet, httpPut } from '@/core/api/verbs';
import { change, question } from '@/core/sagas/cloud';
import { roleActions, rolesActionsOrg, rolesDetailsActions, rolesUpdateActions } from './actions';
import type { OrgActionRecord, RoleActionGrant } from './types';

const orgAction = { name: text, uuid: key(text), display_name: text, action_type: text, resource_type: text };

const details = question({
  asks: rolesDetailsActions.fetchRolesDetails,
  answers: rolesDetailsActions.fetchRolesDetailsSuccess,
  fails: rolesDetailsActions.fetchRolesDetailsFailure,
  forgets: rolesDetailsActions.resetRolesDetails,
  send: ({ payload: { slug, roleId } }) => httpGet(`orgs/${slug}/roles/${roleId}`),
  spinner: () => 'ROLE_DETAILS_LIST',
});

const ofOrganisation = question({
  asks: rolesActionsOrg.fetchRolesOrgList,
  answers: rolesActionsOrg.fetchRolesOrgSuccess,
  fails: rolesActionsOrg.fetchRolesOrgFailure,
  forgets: rolesActionsOrg.resetRolesOrg,
  send: async ({ payload: { slug } }) => listOf<OrgActionRecord>(await httpGet(`orgs/${slug}/actions`), orgAction),
  spinner: () => 'ORG_ACTIONS_LIST',
});

const ofRole = question({
  asks: roleActions.fetchRolesActions,
  answers: roleActions.fetchRolesActionsSuccess,
  fails: roleActions.fetchRolesActionsFailure,
  forgets: roleActions.resetRolesActions,
  send: async ({ payload: { slug, roleId } }) =>
    listOf<RoleActionGrant>(await httpGet(`orgs/${slug}/role-actions/${roleId}`), { action_uuid: key(text) }),
  spinner: () => 'ROLE_ACTIONS_LIST',
  done: () => 'Actions for the role fetched successfully!',
  tells: () => 'Actions for the role could not be fetched!',
});

const update = change({
  asks: rolesUpdateActions.updateRole,
  answers: rolesUpdateActions.updateRoleSucccess,
  fails: rolesUpdateActions.updateRoleFailure,
  send: ({ payload: { slug, role, dataActions } }) =>
    httpPut(`orgs/${slug}/role-actions/${role}`, { actions: dataActions }),
  spinner: () => 'UPDATE ROLES',
  done: () => 'Role Actions updated successfully!',
  tells: () => 'Role Actions could not be updated!',
});

/** The organisation's actions come first: the role's are only marks on them. */
function* markThoseOfRole({ role }: ReturnType<typeof rolesActionsOrg.fetchRolesOrgSuccess>) {
  yield* put(roleActions.fetchRolesActions(role));
}

export const watchRolesDetails = details.watch;
export function* watchOrgActions() {
  yield* ofOrganisation.watch();
  yield* takeEvery(rolesActionsOrg.fetchRolesOrgSuccess.type, markThoseOfRole);
}
export const watchActions = ofRole.watch;
export const watchRolesUpdate = update.watch;
