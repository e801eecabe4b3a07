import type { ParamListBase } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useRef, useState } from 'react';
import {
  type HeaderNavigation,
  SearchableScreenBackHandler,
  type TreeListHandle,
  VTHeader,
  VTNoRecords,
  VTSearchBar,
  VTSearchButton,
  VTTreeList,
} from '@/components/component';
import { VTPadder, VTSafeAreaView } from '@/components/core';
import { ORGANISATION } from '@/features/auth/public';
import { AccessDenied, CanAccess } from '@/features/auth/views';
import { useTreeSearch } from '../../pickers/useTreeSearch';
import { CustomGroupRowComponent } from '../components/CustomGroupRowComponent';
import { type GroupWithoutUsers, useGroupsWithoutUsers } from '../useGroupsWithoutUsers';

export const AssetGroupListTestIDs = { SIDEBAR_MENU: 'FEATURES/ORG-SETTINGS/GROUP-MANAGEMENT/ASSET-GROUP-LIST/SIDEBAR_MENU' } as const;

export const AssetGroupList = ({ navigation }: StackScreenProps<ParamListBase>) => {
  const { status, tree } = useGroupsWithoutUsers();
  const list = useRef<TreeListHandle>(null);
  const search = useTreeSearch(list);
  const [isSearchOpen, setIsSearchOpen] = useState(false);
  const closeSearch = () => {
    setIsSearchOpen(false);
    search('');
  };
  useEffect(() => list.current?.expandAll(), [tree]);

  return (
    <VTSafeAreaView>
      <SearchableScreenBackHandler navigation={navigation} isSearchBarOpen={isSearchOpen} onSearchClearPress={closeSearch} />
      {isSearchOpen ? (
        <VTSearchBar inAppHeader onChangeText={search} onClearPress={closeSearch} />
      ) : (
        <VTHeader
          isMenu
          navigation={navigation as HeaderNavigation}
          navTitle="Groups"
          subtitle={{ text: 'Showing groups with no associated users.' }}
          testID={AssetGroupListTestIDs.SIDEBAR_MENU}
        >
          <CanAccess action={ORGANISATION.UPDATE}>
            <VTSearchButton onSearchPress={() => setIsSearchOpen(true)} />
          </CanAccess>
        </VTHeader>
      )}
      <CanAccess action={ORGANISATION.UPDATE} no={<AccessDenied isMobile />}>
        {status === 'SUCCESS' && tree.length === 0 ? <VTNoRecords /> : null}
        {tree.length > 0 ? (
          <VTTreeList<GroupWithoutUsers>
            ref={list}
            data={tree}
            RowComponent={CustomGroupRowComponent}
            listProps={{ ListFooterComponent: <VTPadder padding={25} /> }}
          />
        ) : null}
      </CanAccess>
    </VTSafeAreaView>
  );
};
