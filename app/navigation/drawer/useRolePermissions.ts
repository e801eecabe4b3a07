// The rights of the own role in the selected organisation. Until the next record arrives the last ones stay.
import { useEffect, useRef } from 'react';
import { toast } from '@/core/feedback/toasts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { usePermissionContext } from '@/core/identity/rights';
import { selectUserSelf } from '@/features/organisation/public';

/** Another role brings and takes screens and buttons: that wants a reason. */
const useRoleTold = (roleName: string | undefined) => {
  const dispatch = useAppDispatch();
  const known = useRef<string>(undefined);
  useEffect(() => {
    // Between two organisations there is no record, and so no role.
    const isOther = roleName !== undefined && known.current !== undefined && known.current !== roleName;
    known.current = roleName;
    if (isOther) dispatch(toast({ title: '', message: `Your role is now ${roleName}.`, kind: 'info' }));
  }, [roleName, dispatch]);
};

export const useRolePermissions = () => {
  const { setPermissions } = usePermissionContext();
  const status = useAppSelector(state => selectUserSelf(state).status);
  const roleActions = useAppSelector(state => selectUserSelf(state).self.role_actions);
  useRoleTold(useAppSelector(state => selectUserSelf(state).self.role?.name));
  useEffect(() => {
    if (status === 'SUCCESS') setPermissions?.((roleActions ?? []).map(({ name }) => name));
  }, [status, roleActions, setPermissions]);
};
