import { memo, useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectShownUsers } from '../../selectors';
import type { OrgUserRecord } from '../../types';
import { UpdateSingleUsersActions } from '../actions';
import { UserListTestIDs } from '../testIds';
import { useOwnCognitoUUID } from '../useOwnCognitoUUID';
import { UserCard } from './UserCard';

const nobody: readonly OrgUserRecord[] = [];
const keyOf = ({ id }: OrgUserRecord) => id;

const useToggleCard = (users: readonly OrgUserRecord[]) => {
  const dispatch = useAppDispatch();
  const latestUsers = useLatestRef(users);
  return useCallback(
    (userId: string) =>
      dispatch(UpdateSingleUsersActions.toggleExpandCollapse(latestUsers.current.findIndex(({ id }) => id === userId))),
    [dispatch, latestUsers],
  );
};

/**
 * A component of its own: the screen is drawn again whenever its search bar or sheet changes, and the list would
 * measure all rows each time.
 */
export const UserRows = memo(({ searchedText }: { searchedText: string }) => {
  const users = useAppSelector(selectShownUsers) ?? nobody;
  const ownId = useOwnCognitoUUID();
  const toggleCard = useToggleCard(users);
  const drawRow = useCallback(
    ({ item, index }: { item: OrgUserRecord; index: number }) => (
      <UserCard
        user={item}
        isOwnCard={ownId !== undefined && item.cognito_uuid === ownId}
        onPress={toggleCard}
        testID={`${UserListTestIDs.USER_CARD}/${index}`}
      />
    ),
    [ownId, toggleCard],
  );
  return (
    <VTFlashList<OrgUserRecord>
      data={users}
      // Each row has its number in its test id, so rows that move have to be drawn again.
      extraData={users}
      searchedText={searchedText}
      keptPlaces={{ choice: [searchedText], isOrdered: true, areMadeByHand: true }}
      keyExtractor={keyOf}
      contentContainerStyle={styles.rows}
      renderItem={drawRow}
    />
  );
});

const styles = StyleSheet.create({ rows: { paddingTop: 12, paddingBottom: 60 } });
