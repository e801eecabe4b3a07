import { useCallback, useEffect } from 'react';
import { useAskedAgain } from '@/components/hooks/useAskedAgain';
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

/** For screens where a list that could not be read is missing. */
export const useUnreadDashboards = () => {
  const dispatch = useAppDispatch();
  const question = useQuestion();
  const hasFailed = useAppSelector(state => selectDashboardList(state).status === 'ERROR');
  const ask = () => {
    const request = question();
    if (request) dispatch(request);
  };
  useAskedAgain(hasFailed, ask);
  return { hasFailed, ask };
};
