// The rights of the own role in the selected organisation. Until the next record arrives the last ones stay.
import { useEffect } from 'react';
import { useAppSelector } from '@/core/store';
import { usePermissionContext } from '@/core/identity/rights';
import { selectUserSelf } from '@/features/organisation/public';

export const useRolePermissions = () => {
  const { setPermissions } = usePermissionContext();
  const status = useAppSelector(state => selectUserSelf(state).status);
  const roleActions = useAppSelector(state => selectUserSelf(state).self.role_actions);
  useEffect(() => {
    if (status === 'SUCCESS' && roleActions) setPermissions?.(roleActions.map(({ name }) => name));
  }, [status, roleActions, setPermissions]);
};
