/*
 * Fetches the rights of the signed-in user: the session gives the access token, the token goes
 * with the request, and the results go to the store in a success action. A failure at either step
 * becomes a failure action.
 */
import { call, put } from 'typed-redux-saga';
import { list, recordOf } from '@/core/api/shape';
import { AuthService } from '@/core/identity/AuthService';
import { httpPost } from '@/core/api/verbs';
import { rbacPermissionActions } from './actions';

/**
 * An answer without results counts as a user with no rights, not as a failure.
 */
const readPermissions = async (token: string) => {
  const answer = await httpPost('auth/rbac-permissions', token);
  const { results } = recordOf<{ results?: readonly unknown[] }>(answer, { results: list(entry => entry) });
  return results ?? [];
};

export function* getPermissions() {
  try {
    const { accessToken } = yield* call(new AuthService().getCurrentSession);
    const results = yield* call(readPermissions, accessToken.jwtToken);
    yield* put(rbacPermissionActions.getRBACPermissionSuccess(results));
  } catch (error) {
    yield* put(rbacPermissionActions.getRBACPermissionFailure(error));
  }
}
