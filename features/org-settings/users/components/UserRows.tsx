import { memo, useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { VTFlashList } from '@/components/core';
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

/** Apart from the screen, which draws itself again for its bar and its sheet: the list would measure all rows each time. */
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
      // Rows are numbered: who moves up has to hear of it.
      extraData={users}
      searchedText={searchedText}
      keyExtractor={keyOf}
      contentContainerStyle={styles.rows}
      renderItem={drawRow}
    />
  );
});

const styles = StyleSheet.create({ rows: { paddingTop: 12, paddingBottom: 60 } });
