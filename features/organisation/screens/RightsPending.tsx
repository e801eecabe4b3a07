// Stands in for the first screen while the user's rights are unknown, where waiting alone won't help.
import { StyleSheet } from 'react-native';
import { VTNoRecords } from '@/components/component';
import { VTButton, VTView } from '@/components/core';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { UserSelfActions } from '../currentUser/actions';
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
  if (!slug) return mustChoose ? <VTNoRecords customMessage="Select an organization from the menu" /> : null;
  if (!hasFailed) return null;
  // A toast has said what failed, and nothing asks again by itself.
  return (
    <VTView style={styles.page}>
      <VTButton onPress={() => dispatch(UserSelfActions.fetchSelf(slug))}>Retry</VTButton>
    </VTView>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
