// The organisation and its sub-organisations as a tree that is ticked in the invitation's sheet.
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { sheetScrollComponent } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { type TreeListHandle, VTTreeList } from '@/components/kit/Tree/VTTreeList';
import { useTreeSearch } from '@/components/kit/Tree/useTreeSearch';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTSearchBarBottomSheet } from '@/components/kit/VTSearch/VTSearchBarBottomSheet';
import { VTView } from '@/components/kit/VTView/VTView';
import { CustomOrgGroupRowComponent, type PickerNode } from '../../pickers/CustomOrgGroupRowComponent';
import { expandSheet } from '../../pickers/expandSheet';
import type { OrgNode } from '../../pickers/orgChoices';
import { useWholeOrganisation } from '../../pickers/useWholeOrganisation';

interface OrgSubOrgListProps {
  /**
   * Only the top level starts unfolded, because `preExpandedIds` is made from the IDs of these
   * nodes and not from those below them.
   */
  listData: readonly OrgNode[];
  /**
   * `InviteUser` creates this element when it opens the sheet, so the IDs are those chosen at that
   * moment and don't follow later ticks.
   */
  preSelectedOrgIds: readonly string[];
  onOrgSubOrgSelection: (ids: string[]) => void;
}

/**
 * Ticks leave the tree through `report`, which `useWholeOrganisation` provides along with the
 * nodes to draw; `onOrgSubOrgSelection` is handed to that hook and not to the tree.
 */
export const OrgSubOrgList = ({ listData, preSelectedOrgIds, onOrgSubOrgSelection }: OrgSubOrgListProps) => {
  const tree = useRef<TreeListHandle>(null);
  // Typing and clearing both end in this function, and clearing searches for the empty text. The
  // search and the bar's all-action share one tree ref.
  const search = useTreeSearch(tree);
  const { nodes, report } = useWholeOrganisation(tree, listData, onOrgSubOrgSelection);
  return (
    <VTView style={styles.sheet}>
      <VTSearchBarBottomSheet
        onChangeText={search}
        onClearPress={() => search('')}
        onKeyboardShow={expandSheet}
        onAllAction={isTicked => (isTicked ? tree.current?.selectVisible() : tree.current?.unselectVisible())}
      />
      <VTTreeList<PickerNode>
        ref={tree}
        data={nodes}
        RowComponent={CustomOrgGroupRowComponent}
        preselectedIds={preSelectedOrgIds}
        preExpandedIds={listData.map(({ id }) => id)}
        onSelectionChange={report}
        listProps={{ ListEmptyComponent: VTNoRecords, renderScrollComponent: sheetScrollComponent, bounces: false }}
      />
    </VTView>
  );
};

/**
 * Lets the view fill the sheet, so that the list has a bounded height to scroll in.
 */
const styles = StyleSheet.create({ sheet: { flex: 1 } });
