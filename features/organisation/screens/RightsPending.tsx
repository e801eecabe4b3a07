// Stands in for the first screen while the user's rights are unknown, where waiting alone won't help.
import { RetryPage, VTNoRecords } from '@/components/component';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { UserSelfActions } from '../currentUser/actions';
import { OrgListActions } from '../orgList/actions';
import { entryToSelect } from '../selection/entryToSelect';
import { selectOrgList, selectUserSelf } from '../selectors';

export const RightsPending = () => {
  const { slug } = useSlugContext();
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector(state => selectUserSelf(state).status === 'ERROR');
  const mustChoose = useAppSelector(state => {
    const { status, orgList } = selectOrgList(state);
    return status === 'SUCCESS' && orgList.length > 0 && !entryToSelect(orgList);
  });
  const isListUnread = useAppSelector(state => selectOrgList(state).status === 'ERROR');
  if (!slug && isListUnread) return <RetryPage onRetry={() => dispatch(OrgListActions.fetchOrgList())} />;
  if (!slug) return mustChoose ? <VTNoRecords customMessage="Select an organization from the menu" /> : null;
  return hasFailed ? <RetryPage onRetry={() => dispatch(UserSelfActions.fetchSelf(slug))} /> : null;
};
