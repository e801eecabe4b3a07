import { useCallback, useEffect } from 'react';
import { useReadAgain } from '@/components/hooks/useReadAgain';
import { useSlugContext } from '@/core/contexts';
import { reloading } from '@/core/reducer';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { selectUserSelf } from '@/features/organisation/public';
import { DashboardListActions } from '../list/dashboardList';
import { selectDashboardList } from '../selectors';

/** Asks for the dashboards of the user's role, as soon as that is known. */
const useAsk = () => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { slug } = useSlugContext();
  return useCallback(
    (isQuiet = false) => {
      // The newest record: during a change of organisation the screen still knows the role in the last one.
      const { status, self } = selectUserSelf(store.getState());
      if (status !== 'SUCCESS' || !slug || !self.role?.id) return;
      const request = DashboardListActions.getDashboardList({ slug, role_uuid: self.role.id });
      dispatch(isQuiet ? reloading(request) : request);
    },
    [dispatch, store, slug],
  );
};

/** Loads the dashboards, and anew for each organisation. */
export const useDashboardLoading = (): void => {
  const ask = useAsk();
  const roleId = useAppSelector(state => selectUserSelf(state).self?.role?.id);
  useEffect(() => {
    if (roleId) ask();
  }, [ask, roleId]);
  useReadAgain(() => ask(true), true);
};

/** For screens where a list that could not be read is missing. */
export const useUnreadDashboards = () => {
  const ask = useAsk();
  const hasFailed = useAppSelector(state => selectDashboardList(state).status === 'ERROR');
  return { hasFailed, ask: () => ask() };
};
