// Fetch of the user's rights by his access token. Nothing asks for it today: the rights come with his record.
import { action, operation } from '@/core/sagas/operation';

const fetchPermissions = operation({
  request: action('FEATURES/AUTH/RBAC_PERMISSION_PROGRESS'),
  success: action('FEATURES/AUTH/RBAC_PERMISSION_SUCCESS', (data: readonly unknown[]) => ({ data })),
  failure: action('FEATURES/AUTH/RBAC_PERMISSION_FAILURE', (error: unknown) => ({ error })),
});

export const rbacPermissionActions = {
  getRBACPermission: fetchPermissions.request,
  getRBACPermissionSuccess: fetchPermissions.success,
  getRBACPermissionFailure: fetchPermissions.failure,
};

export const RBAC_PERMISSION_PROGRESS = fetchPermissions.request.type;
export const RBAC_PERMISSION_SUCCESS = fetchPermissions.success.type;
export const RBAC_PERMISSION_FAILURE = fetchPermissions.failure.type;
