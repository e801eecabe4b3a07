import { useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectUserSelf } from '@/features/organisation/public';
import { DashboardItemsActions } from '../items/actions';
import { DashboardListActions } from '../list/actions';

/** Loads the dashboards of the user's role, and anew for each organisation. */
export const useDashboardLoading = (): void => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { status, self } = useAppSelector(selectUserSelf);
  const roleId = self?.role?.id;
  useEffect(() => {
    if (status === 'SUCCESS' && slug && roleId)
      dispatch(DashboardListActions.getDashboardList({ slug, role_uuid: roleId }));
    return () => {
      dispatch(DashboardListActions.resetState());
      dispatch(DashboardItemsActions.resetState());
    };
  }, [dispatch, slug, status, roleId]);
};
