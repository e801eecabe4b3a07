import { call, put, takeEvery } from 'typed-redux-saga';
import { httpGet, httpPut, safeSaga, toast } from '@/core/http';
import { roleActions, rolesActionsOrg, rolesDetailsActions, rolesUpdateActions } from './actions';
import type { OrgActionRecord, RoleActionGrant, RoleRequest, RoleUpdateRequest } from './types';

const getDetails = ({ slug, roleId }: RoleRequest) => httpGet(`orgs/${slug}/roles/${roleId}`);
const getOrgActions = ({ slug }: RoleRequest) => httpGet<OrgActionRecord[]>(`orgs/${slug}/actions`);
const getRoleActions = ({ slug, roleId }: RoleRequest) =>
  httpGet<RoleActionGrant[]>(`orgs/${slug}/role-actions/${roleId}`);
const putRoleActions = ({ slug, role, dataActions }: RoleUpdateRequest) =>
  httpPut(`orgs/${slug}/role-actions/${role}`, { actions: dataActions });

function* fetchDetails({ payload }: ReturnType<typeof rolesDetailsActions.fetchRolesDetails>) {
  yield* put(rolesDetailsActions.fetchRolesDetailsSuccess(yield* call(getDetails, payload)));
}

/** The organisation's actions come first: the role's are only marks on them. */
function* fetchOrgActions({ payload }: ReturnType<typeof rolesActionsOrg.fetchRolesOrgList>) {
  yield* put(rolesActionsOrg.fetchRolesOrgSuccess(yield* call(getOrgActions, payload)));
  yield* put(roleActions.fetchRolesActions(payload));
}

function* fetchRoleActions({ payload }: ReturnType<typeof roleActions.fetchRolesActions>) {
  yield* put(roleActions.fetchRolesActionsSuccess(yield* call(getRoleActions, payload)));
  yield* put(toast({ title: 'Success', message: 'Actions for the role fetched successfully!', kind: 'success' }));
}

function* updateRole({ payload }: ReturnType<typeof rolesUpdateActions.updateRole>) {
  yield* put(rolesUpdateActions.updateRoleSucccess(yield* call(putRoleActions, payload)));
  yield* put(toast({ title: 'Success', message: 'Role Actions updated successfully!', kind: 'success' }));
}

export function* watchRolesDetails() {
  const options = {
    progressId: 'ROLE_DETAILS_LIST',
    showProgress: true,
    *onError() {
      yield* put(rolesDetailsActions.fetchRolesDetailsFailure());
    },
  };
  yield* takeEvery(rolesDetailsActions.fetchRolesDetails.type, safeSaga(fetchDetails, options));
}

export function* watchOrgActions() {
  const options = {
    progressId: 'ORG_ACTIONS_LIST',
    showProgress: true,
    *onError() {
      yield* put(rolesActionsOrg.fetchRolesOrgFailure());
    },
  };
  yield* takeEvery(rolesActionsOrg.fetchRolesOrgList.type, safeSaga(fetchOrgActions, options));
}

export function* watchActions() {
  const options = {
    progressId: 'ROLE_ACTIONS_LIST',
    showProgress: true,
    *onError() {
      yield* put(roleActions.fetchRolesActionsFailure());
      return yield* put(
        toast({ title: 'Error', message: 'Actions for the role could not be fetched!', kind: 'error' }),
      );
    },
  };
  yield* takeEvery(roleActions.fetchRolesActions.type, safeSaga(fetchRoleActions, options));
}

export function* watchRolesUpdate() {
  const options = {
    progressId: 'UPDATE ROLES',
    showProgress: true,
    *onError(error: unknown) {
      yield* put(rolesUpdateActions.updateRoleFailure(error));
      return yield* put(toast({ title: 'Error', message: 'Role Actions could not be updated!', kind: 'error' }));
    },
  };
  yield* takeEvery(rolesUpdateActions.updateRole.type, safeSaga(updateRole, options));
}
