import type { PermissionName, Permissions, PermissionState } from './permissions.types';
import { recordPhoneCall } from './records';

export type { PermissionName, PermissionState } from './permissions.types';

// A page is asked for none of these but the position, so a tester sets what the phone would answer:
// `phonePermissions.photos = 'denied'`.
const scope = globalThis as { phonePermissions?: Partial<Record<PermissionName, PermissionState>> };
const answers = (scope.phonePermissions ??= {});

export const readPermission: Permissions['readPermission'] = async name => answers[name] ?? 'granted';

export const askPermission: Permissions['askPermission'] = async name => {
  recordPhoneCall('permissions', 'ask', name);
  return readPermission(name);
};
