/*
 * Keeps the progress and the result of fetching the user's rights. A request and a failure build
 * on the present state, so the rights received earlier stay readable, while a success starts again
 * from the initial state and replaces them.
 */
import { reducerOf } from '@/core/reducer';
import { rbacPermissionActions } from './actions';

interface RbacPermissionState {
  isFetchingPermissions: boolean;
  permissionsReceiveSuccess: boolean;
  rbacPermissions: readonly unknown[];
  permissionsReceiveFailure: boolean;
  permissionsReceiveFailureMessage: unknown;
}

const initial: RbacPermissionState = {
  isFetchingPermissions: false,
  permissionsReceiveSuccess: false,
  rbacPermissions: [],
  permissionsReceiveFailure: false,
  permissionsReceiveFailureMessage: '',
};

export const rbacPermission = reducerOf<RbacPermissionState>(initial, on => {
  // The message of an earlier failure stays until a success; permissionsReceiveFailure tells
  // whether it still applies.
  on(rbacPermissionActions.getRBACPermission, state => ({
    ...state,
    isFetchingPermissions: true,
    permissionsReceiveSuccess: false,
    permissionsReceiveFailure: false,
  }));
  // Spreading initial also ends the fetching and resets the failure flag and its message.
  on(rbacPermissionActions.getRBACPermissionSuccess, (_, { data }) => ({
    ...initial,
    permissionsReceiveSuccess: true,
    rbacPermissions: data,
  }));
  on(rbacPermissionActions.getRBACPermissionFailure, (state, { error }) => ({
    ...state,
    isFetchingPermissions: false,
    permissionsReceiveSuccess: false,
    permissionsReceiveFailure: true,
    permissionsReceiveFailureMessage: error,
  }));
});
