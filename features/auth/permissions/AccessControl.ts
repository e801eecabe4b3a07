// The rights of the signed-in user in the selected organisation.
import { createContext, useContext } from 'react';

interface AccessControlValue {
  /** Empty until the user's record has arrived. */
  permissions?: readonly string[];
  setPermissions?: (permissions: readonly string[]) => void;
}

export const AccessControl = createContext<AccessControlValue>({});

export const usePermissionContext = (): AccessControlValue => useContext(AccessControl);
