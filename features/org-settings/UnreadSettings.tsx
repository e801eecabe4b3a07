// Says that roles or organisation details could not be loaded, and asks for them again: nobody can be invited without
// them.
import { useEffect } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { OrgUpdateActions } from './orgDetails/actions';
import { RoleListActions } from './roles/roles';
import { selectOrgDetails, selectRolesList } from './selectors';

export const UnreadSettings = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const areRolesUnread = useAppSelector(state => selectRolesList(state).status === 'ERROR');
  const arePlacesUnread = useAppSelector(state => {
    const { status, orgDetails } = selectOrgDetails(state);
    return status === 'ERROR' && !orgDetails;
  });
  const ask = useLatestRef(() => {
    if (slug && areRolesUnread) dispatch(RoleListActions.fetchRoles(slug));
    if (slug && arePlacesUnread) dispatch(OrgUpdateActions.fetchOrgDetails(slug));
  });
  const isFocused = useSafeIsFocused();
  useEffect(() => {
    if (isFocused) ask.current();
  }, [isFocused, ask]);
  if (!areRolesUnread && !arePlacesUnread) return null;
  const what = areRolesUnread ? 'roles' : 'details';
  return <UnreadNotice text={`The organization's ${what} could not be loaded.`} onRetry={() => ask.current()} />;
};
