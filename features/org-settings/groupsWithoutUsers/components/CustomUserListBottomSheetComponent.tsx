// The sheet in which users are picked for a group that has none.
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { BottomSheetHeaderDivider } from '@/components/kit/VTBottomSheet/BottomSheetHeaderDivider';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { sheetScrollComponent } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { VTDoneCancelBottomSheetButton } from '@/components/kit/VTBottomSheet/VTDoneCancelBottomSheetButton';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTSearchBarBottomSheet } from '@/components/kit/VTSearch/VTSearchBarBottomSheet';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTPadder } from '@/components/kit/VTPadder/VTPadder';
import { VTView } from '@/components/kit/VTView/VTView';
import { settings } from '@/core/config/settings';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch } from '@/core/store';
import { expandSheet } from '../../pickers/expandSheet';
import type { GroupTreeNode } from '../../pickers/groupTree';
import type { OrgUserRecord } from '../../types';
import { SetUserToGroupActions } from '../actions';
import { usersOfferedFor } from '../offeredUsers';

const hideSheet = () => bottomSheetRef.current?.hideBottomSheet();

const without = (users: readonly OrgUserRecord[], others: readonly OrgUserRecord[]): OrgUserRecord[] => {
  const ids = new Set(others.map(({ id }) => id));
  return users.filter(({ id }) => !ids.has(id));
};

export const CustomUserListBottomSheetComponent = ({
  listData,
  node,
}: {
  listData: readonly OrgUserRecord[];
  node: GroupTreeNode;
}) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const [offered] = useState(() => usersOfferedFor(listData, node.suborg_uuid, settings.STAFF_DOMAIN));
  const [searchText, setSearchText] = useState('');
  const [selection, setSelection] = useState<readonly OrgUserRecord[]>([]);
  const shown = useMemo(
    () => offered.filter(({ email }) => email.toLowerCase().includes(searchText.toLowerCase())),
    [offered, searchText],
  );

  const select = (users: readonly OrgUserRecord[], isSelected: boolean) =>
    setSelection(before => (isSelected ? [...before, ...without(users, before)] : without(before, users)));
  const done = () => {
    hideSheet();
    if (!slug || selection.length === 0) return;
    dispatch(
      SetUserToGroupActions.setUserToGroup({
        id: node.id,
        slug,
        associate: selection.map(({ id }) => id),
        dissociate: [],
      }),
    );
  };

  return (
    <VTView style={styles.sheet}>
      <VTDoneCancelBottomSheetButton onDonePress={done} onCancelPress={hideSheet} />
      <BottomSheetHeaderDivider />
      <VTSearchBarBottomSheet
        onChangeText={setSearchText}
        onClearPress={() => setSearchText('')}
        onKeyboardShow={expandSheet}
        onAllAction={isSelected => select(shown, isSelected)}
      />
      <VTFlashList<OrgUserRecord>
        data={shown}
        searchedText={searchText}
        extraData={selection}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <SelectBottomSheetItem
            text={item.name}
            selectionType={SelectionType.CHECK_BOX}
            isSelected={selection.some(({ id }) => id === item.id)}
            onButtonPress={isSelected => select([item], isSelected)}
            testID={`SELECT_USER/${item.email}`}
          />
        )}
        renderScrollComponent={sheetScrollComponent}
        ListEmptyComponent={VTNoRecords}
        ListFooterComponent={<VTPadder padding={100} />}
      />
    </VTView>
  );
};

const styles = StyleSheet.create({ sheet: { flex: 1 } });
