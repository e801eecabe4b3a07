import { useCallback, useEffect } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useReadAgain } from '@/components/hooks/useReadAgain';
import { useSlugContext } from '@/core/contexts';
import { reloading } from '@/core/reducer';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectUserSelf } from '@/features/organisation/public';
import { DashboardItemsActions } from '../items/actions';
import { DashboardListActions } from '../list/actions';
import { selectDashboardList } from '../selectors';

/** The question for the dashboards of the user's role; none until that is known. */
const useQuestion = () => {
  const { slug } = useSlugContext();
  const { status, self } = useAppSelector(selectUserSelf);
  const roleId = self?.role?.id;
  return useCallback(
    () =>
      status === 'SUCCESS' && slug && roleId
        ? DashboardListActions.getDashboardList({ slug, role_uuid: roleId })
        : undefined,
    [slug, status, roleId],
  );
};

/** Loads the dashboards, and anew for each organisation. */
export const useDashboardLoading = (): void => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const question = useQuestion();
  useEffect(() => {
    const request = question();
    if (request) dispatch(request);
    return () => void dispatch(DashboardListActions.resetState());
  }, [dispatch, question]);
  useEffect(() => () => void dispatch(DashboardItemsActions.resetState()), [dispatch, slug]);
  useReadAgain(() => {
    const request = question();
    if (request) dispatch(reloading(request));
  }, true);
};

/** Asks for a list that could not be read: by itself whenever the user comes to look, and on demand. */
export const useUnreadDashboards = (isLookedAt: boolean) => {
  const dispatch = useAppDispatch();
  const question = useQuestion();
  const hasFailed = useAppSelector(state => selectDashboardList(state).status === 'ERROR');
  const ask = () => {
    const request = question();
    if (request) dispatch(request);
  };
  const latest = useLatestRef({ hasFailed, ask });
  useEffect(() => {
    if (isLookedAt && latest.current.hasFailed) latest.current.ask();
  }, [isLookedAt, latest]);
  return { hasFailed, ask };
};
