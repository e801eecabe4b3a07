// Stands in for what a screen shows while the organisation, or the user's rights in it, are unknown.
import { StyleSheet } from 'react-native';
import { RetryPage } from '@/components/screen-state/RetryPage';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { UserSelfActions } from '../currentUser/actions';
import { OrgListActions } from '../orgList/actions';
import { entryToSelect } from '../selection/entryToSelect';
import { selectOrgList, selectUserSelf } from '../selectors';

/**
 * The slug parts the cases: without one the organisation list decides, with one the user's rights
 * do. What has neither failed nor waits for a choice ends at the spinner, and so does a fetched
 * list that is empty.
 */
export const RightsPending = () => {
  const { slug } = useSlugContext();
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector(state => selectUserSelf(state).status === 'ERROR');
  // Two organisations without a mark give true. A lone one gives false, as `entryToSelect` takes
  // it unmarked.
  const mustChoose = useAppSelector(state => {
    const { status, orgList } = selectOrgList(state);
    return status === 'SUCCESS' && orgList.length > 0 && !entryToSelect(orgList);
  });
  const isListUnread = useAppSelector(state => selectOrgList(state).status === 'ERROR');
  // Asked without a slug only: once an organisation is known, a list that fails later doesn't push
  // its screen aside.
  if (!slug && isListUnread) return <RetryPage onRetry={() => dispatch(OrgListActions.fetchOrgList())} />;
  if (!slug && mustChoose) return <VTNoRecords customMessage="Select an organization from the menu" />;
  if (slug && hasFailed) return <RetryPage onRetry={() => dispatch(UserSelfActions.fetchSelf(slug))} />;
  return <VTSpinner style={styles.spinner} />;
};

const styles = StyleSheet.create({ spinner: { marginTop: 40 } });
