// The rights of the signed-in user in the selected organisation.
import { createContext, useContext } from 'react';

interface AccessControlValue {
  /** Absent until the user's record has arrived; a role may grant nothing at all. */
  permissions?: readonly string[];
  setPermissions?: (permissions: readonly string[] | undefined) => void;
}

export const AccessControl = createContext<AccessControlValue>({});

export const usePermissionContext = (): AccessControlValue => useContext(AccessControl);

export enum AccessPermit {
  NOT_READY,
  ALLOW,
  DENY,
}

const permitOf = (permissions: readonly string[] | undefined, action: string): AccessPermit => {
  if (!permissions) return AccessPermit.NOT_READY;
  return permissions.includes(action) ? AccessPermit.ALLOW : AccessPermit.DENY;
};

export const usePermissions = (action: string): AccessPermit => permitOf(usePermissionContext().permissions, action);

/** Rights are granted for whole resources, never for one record: asking about given data is refused. */
export const useCheckAccess = (action: string, data?: unknown): AccessPermit => {
  const permit = usePermissions(action);
  return data ? AccessPermit.DENY : permit;
};
