import { call, put, takeEvery } from 'typed-redux-saga';
import { listOf, text } from '@/core/api/shape';
import { httpGet, safeSaga } from '@/core/http';
import type { RoleRecord } from '../types';
import { RoleListActions } from './actions';

const role = { role_id: text, display_name: text };

const getRoles = (slug: string) => httpGet<unknown>(`orgs/${slug}/roles`);

function* fetchRoles({ payload: slug }: ReturnType<typeof RoleListActions.fetchRoles>) {
  yield* put(RoleListActions.fetchRolesSuccess(listOf<RoleRecord>(yield* call(getRoles, slug), role)));
}

function* fetchRolesFailed() {
  yield* put(RoleListActions.fetchRolesFailure());
}

export function* watchRolesList() {
  // Late roles of another organisation would give a user a role that doesn't exist here.
  const outdatedBy = [RoleListActions.resetState.type];
  const options = { progressId: 'ROLES_LIST', showProgress: true, outdatedBy, onError: fetchRolesFailed };
  yield* takeEvery(RoleListActions.fetchRoles.type, safeSaga(fetchRoles, options));
}
