import { call, put } from 'typed-redux-saga';
import { AuthService, httpPost } from '@/core/http';
import { rbacPermissionActions } from './actions';

export function* getPermissions() {
  try {
    const { accessToken } = yield* call(new AuthService().getCurrentSession);
    const { results } = yield* call(
      httpPost<{ results: readonly unknown[] }>,
      'auth/rbac-permissions',
      accessToken.jwtToken,
    );
    yield* put(rbacPermissionActions.getRBACPermissionSuccess(results));
  } catch (error) {
    yield* put(rbacPermissionActions.getRBACPermissionFailure(error));
  }
}
