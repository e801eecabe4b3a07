import type { RoleRecord } from '../types';

export const roleNameOf = (roles: readonly RoleRecord[], roleId: string | undefined): string =>
  roles.find(({ role_id }) => role_id === roleId)?.display_name ?? '';

export const roleIdOf = (roles: readonly RoleRecord[], displayName: string): string =>
  roles.find(({ display_name }) => display_name === displayName)?.role_id ?? '';
