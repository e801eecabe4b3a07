/*
 * Shows the groups without users as a searchable tree to those who may update the organisation;
 * others get `AccessDenied` and no search button. The hook supplies the tree and the flags for the
 * notice and the empty state, while the header's search text reaches the tree through its ref.
 * Whenever the hook returns a new tree, the effect unfolds it and applies the search text again.
 */
import type { ScreenProps } from '@/core/navigation';
import { useEffect, useRef } from 'react';
import { SearchableHeader } from '@/components/screen-state/SearchableHeader';
import { type TreeListHandle, VTTreeList } from '@/components/kit/Tree/VTTreeList';
import { useTreeSearch } from '@/components/kit/Tree/useTreeSearch';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTSearchButton } from '@/components/kit/VTSearch/VTSearchButton';
import { VTPadder } from '@/components/kit/VTPadder/VTPadder';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { ORGANISATION } from '@/core/identity/rightNames';
import { AccessDenied } from '@/components/access/AccessDenied';
import { CanAccess } from '@/components/access/CanAccess';
import type { GroupTreeNode } from '../../pickers/groupTree';
import { CustomGroupRowComponent } from '../components/CustomGroupRowComponent';
import { useGroupsWithoutUsers } from '../useGroupsWithoutUsers';

/**
 * `BTN_SEARCH` is given to the search button and to the search bar, so a lookup by this ID can
 * match either.
 */
export const AssetGroupListTestIDs = {
  SIDEBAR_MENU: 'FEATURES/ORG-SETTINGS/GROUP-MANAGEMENT/ASSET-GROUP-LIST/SIDEBAR_MENU',
  BTN_SEARCH: 'FEATURES/ORG-SETTINGS/GROUP-MANAGEMENT/ASSET-GROUP-LIST/BTN_SEARCH',
} as const;

/** Narrow phones need two lines for it. */
const subtitle = {
  text: 'Showing groups with no associated users.',
  numberOfLines: 2,
  viewStyleModifier: { height: 'auto', minHeight: 35, paddingBottom: 8 },
} as const;

export const AssetGroupList = ({ navigation }: ScreenProps<'AssetGroupList'>) => {
  // At most one of notice, empty state and tree is shown, because the hook sets its flags only
  // while the tree is empty. While the first answers are under way none of the three appears.
  const { tree, isEmpty, isUnread, askAgain } = useGroupsWithoutUsers();
  const list = useRef<TreeListHandle>(null);
  const searchTree = useTreeSearch(list);
  // A ref and not state: the text has to outlive the present tree, but a change of it needs no
  // render of this screen.
  const searchedText = useRef('');
  const search = (text: string) => {
    // Kept even while no tree is mounted, so a text typed before the groups arrive is applied by
    // the effect below once they do.
    searchedText.current = text;
    searchTree(text);
  };
  // A list that was read again is a new one, while the search bar still holds its text.
  useEffect(() => {
    // React attaches refs before it runs effects, so a list mounted in the same render is already
    // reachable here. With an empty tree no list is mounted and both calls are skipped.
    list.current?.expandAll();
    list.current?.setSearchText(searchedText.current);
  }, [tree]);

  return (
    <VTSafeAreaView>
      <SearchableHeader
        isMenu
        navigation={navigation}
        navTitle="Groups"
        subtitle={subtitle}
        testID={AssetGroupListTestIDs.SIDEBAR_MENU}
        search={search}
        searchBarTestID={AssetGroupListTestIDs.BTN_SEARCH}
      >
        {openSearch => (
          <CanAccess action={ORGANISATION.UPDATE}>
            <VTSearchButton onSearchPress={openSearch} testID={AssetGroupListTestIDs.BTN_SEARCH} />
          </CanAccess>
        )}
      </SearchableHeader>
      <CanAccess action={ORGANISATION.UPDATE} no={<AccessDenied isMobile />}>
        {isUnread ? <UnreadNotice text="The groups could not be loaded." onRetry={askAgain} /> : null}
        {isEmpty ? <VTNoRecords /> : null}
        {tree.length > 0 ? (
          <VTTreeList<GroupTreeNode>
            ref={list}
            data={tree}
            RowComponent={CustomGroupRowComponent}
            listProps={{ ListEmptyComponent: VTNoRecords, ListFooterComponent: <VTPadder padding={25} /> }}
          />
        ) : null}
      </CanAccess>
    </VTSafeAreaView>
  );
};
