import { useEffect, useState } from 'react';
import { keyLastUserRoleNameState } from '@/core/config/storageKeys';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { useAppSelector } from '@/core/store';
import { selectRoleName } from './account';

const warn = (error: unknown) => console.warn('The last role could not be kept', describeError(error));

const rememberRole = async (roleName: string | undefined): Promise<string | null> => {
  if (!roleName) return keyValue.getItem(keyLastUserRoleNameState);
  // A full phone takes no note, but its user may do today what he may.
  await keyValue.setItem(keyLastUserRoleNameState, roleName).catch(warn);
  return roleName;
};

// Null until a role is at hand. Without network the role of the last signed-in user counts, so that field work can start.
export const useCanProvisionDevice = (): boolean | null => {
  const roleName = useAppSelector(selectRoleName);
  const [known, setKnown] = useState<string | null>(null);
  useEffect(() => {
    let isCurrent = true;
    rememberRole(roleName).then(role => isCurrent && setKnown(role), warn);
    return () => {
      isCurrent = false;
    };
  }, [roleName]);
  return known ? known !== 'User' : null;
};
