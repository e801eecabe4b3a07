// What the sheets hold in which a user's organisations or groups are ticked.
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import {
  BottomSheetHeaderDivider,
  sheetScrollComponent,
  useTreeSearch,
  type TreeListHandle,
  VTDoneCancelBottomSheetButton,
  VTNoRecords,
  VTSearchBarBottomSheet,
  VTTreeList,
} from '@/components/component';
import { VTView } from '@/components/core';
import { dummySubOrgSlug } from '@/core/utils/orgs';
import type { UserMembership } from '../types';
import { CustomOrgGroupRowComponent, type PickerNode, UserMembershipsContext } from './CustomOrgGroupRowComponent';
import { expandSheet } from './expandSheet';

export interface CustomOrgGroupBottomSheetProps {
  listData: readonly PickerNode[];
  preSelectedIds: readonly string[];
  /** Told the ids of all ticked nodes: once when the sheet opens and after every change. */
  bottomSheetSelectionChange: (ids: string[]) => void;
  onDonePress: () => void;
  onCancelPress: () => void;
  isGroup?: boolean;
  /** The user's memberships; only groups of accepted ones can be ticked. */
  subOrgs?: readonly UserMembership[];
}

/**
 * Adds a hidden child that stands for membership of the organisation as a whole. Without it, ticking every
 * sub-organisation would also tick the organisation above them.
 */
const withHiddenChild = ([root, ...others]: readonly PickerNode[]): PickerNode[] => {
  if (!root?.children) return root ? [root, ...others] : [];
  return [{ ...root, children: [...root.children, { id: dummySubOrgSlug, name: dummySubOrgSlug }] }, ...others];
};

export const CustomOrgGroupBottomSheetComponent = (props: CustomOrgGroupBottomSheetProps) => {
  const { isGroup, subOrgs, bottomSheetSelectionChange } = props;
  const tree = useRef<TreeListHandle>(null);
  const search = useTreeSearch(tree);
  const [nodes] = useState(() => (isGroup ? [...props.listData] : withHiddenChild(props.listData)));
  const orgSlug = nodes[0]?.id;

  const report = (ids: string[]) => {
    if (!isGroup && orgSlug && !ids.includes(orgSlug) && ids.includes(dummySubOrgSlug)) {
      tree.current?.unselectNodes([dummySubOrgSlug]);
    }
    bottomSheetSelectionChange(ids);
  };

  return (
    <VTView style={styles.sheet}>
      <VTDoneCancelBottomSheetButton onDonePress={props.onDonePress} onCancelPress={props.onCancelPress} />
      <BottomSheetHeaderDivider />
      <VTSearchBarBottomSheet
        hideSelectAndClearAll
        onChangeText={search}
        onClearPress={() => search('')}
        onKeyboardShow={expandSheet}
      />
      <UserMembershipsContext value={isGroup ? subOrgs : undefined}>
        <VTTreeList<PickerNode>
          ref={tree}
          data={nodes}
          RowComponent={CustomOrgGroupRowComponent}
          preselectedIds={props.preSelectedIds}
          preExpandedIds={allIds(nodes)}
          onSelectionChange={report}
          listProps={{ ListEmptyComponent: VTNoRecords, renderScrollComponent: sheetScrollComponent, bounces: false }}
        />
      </UserMembershipsContext>
    </VTView>
  );
};

const allIds = (nodes: readonly PickerNode[]): string[] =>
  nodes.flatMap(({ id, children }) => [id, ...allIds(children ?? [])]);

const styles = StyleSheet.create({ sheet: { flex: 1 } });
