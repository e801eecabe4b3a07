// Fetch of the user's rights by his access token. Nothing asks for it today: the rights come with his record.
import { action } from '@/core/sagas/operation';

export const rbacPermissionActions = {
  getRBACPermission: action('FEATURES/AUTH/RBAC_PERMISSION_PROGRESS'),
  getRBACPermissionSuccess: action('FEATURES/AUTH/RBAC_PERMISSION_SUCCESS', (data: readonly unknown[]) => ({ data })),
  getRBACPermissionFailure: action('FEATURES/AUTH/RBAC_PERMISSION_FAILURE', (error: unknown) => ({ error })),
};

export const RBAC_PERMISSION_PROGRESS = rbacPermissionActions.getRBACPermission.type;
export const RBAC_PERMISSION_SUCCESS = rbacPermissionActions.getRBACPermissionSuccess.type;
export const RBAC_PERMISSION_FAILURE = rbacPermissionActions.getRBACPermissionFailure.type;
