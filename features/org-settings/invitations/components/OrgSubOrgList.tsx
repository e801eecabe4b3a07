// The organisation and its sub-organisations as a tree that is ticked in the invitation's sheet.
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import {
  sheetScrollComponent,
  type TreeListHandle,
  useTreeSearch,
  VTNoRecords,
  VTSearchBarBottomSheet,
  VTTreeList,
} from '@/components/component';
import { VTView } from '@/components/core';
import { CustomOrgGroupRowComponent } from '../../pickers/CustomOrgGroupRowComponent';
import { expandSheet } from '../../pickers/expandSheet';
import type { OrgNode } from '../../pickers/orgChoices';

interface OrgSubOrgListProps {
  listData: readonly OrgNode[];
  preSelectedOrgIds: readonly string[];
  onOrgSubOrgSelection: (ids: string[]) => void;
}

export const OrgSubOrgList = ({ listData, preSelectedOrgIds, onOrgSubOrgSelection }: OrgSubOrgListProps) => {
  const tree = useRef<TreeListHandle>(null);
  const search = useTreeSearch(tree);
  return (
    <VTView style={styles.sheet}>
      <VTSearchBarBottomSheet
        onChangeText={search}
        onClearPress={() => search('')}
        onKeyboardShow={expandSheet}
        onAllAction={isTicked => (isTicked ? tree.current?.selectVisible() : tree.current?.unselectVisible())}
      />
      <VTTreeList<OrgNode>
        ref={tree}
        data={listData}
        RowComponent={CustomOrgGroupRowComponent}
        preselectedIds={preSelectedOrgIds}
        preExpandedIds={listData.map(({ id }) => id)}
        onSelectionChange={onOrgSubOrgSelection}
        listProps={{ ListEmptyComponent: VTNoRecords, renderScrollComponent: sheetScrollComponent, bounces: false }}
      />
    </VTView>
  );
};

const styles = StyleSheet.create({ sheet: { flex: 1 } });
