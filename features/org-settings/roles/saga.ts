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
  // An answer that arrives after a change of organisation is dropped: its roles don't exist in the new one.
  const outdatedBy = [RoleListActions.resetState.type];
  const options = { progressId: 'ROLES_LIST', showProgress: true, outdatedBy, onError: fetchRolesFailed };
  yield* takeEvery(RoleListActions.fetchRoles.type, safeSaga(fetchRoles, options));
}
