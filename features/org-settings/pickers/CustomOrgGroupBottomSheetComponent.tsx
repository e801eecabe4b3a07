// What the sheets hold in which a user's organisations or groups are ticked.
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { BottomSheetHeaderDivider } from '@/components/kit/VTBottomSheet/BottomSheetHeaderDivider';
import { sheetScrollComponent } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { useTreeSearch } from '@/components/kit/Tree/useTreeSearch';
import { type TreeListHandle, VTTreeList } from '@/components/kit/Tree/VTTreeList';
import { VTDoneCancelBottomSheetButton } from '@/components/kit/VTBottomSheet/VTDoneCancelBottomSheetButton';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTSearchBarBottomSheet } from '@/components/kit/VTSearch/VTSearchBarBottomSheet';
import { VTView } from '@/components/kit/VTView/VTView';
import { useSheetSubject } from '@/components/hooks/useSheetSubject';
import type { RootState } from '@/core/store';
import type { UserMembership } from '../types';
import { CustomOrgGroupRowComponent, type PickerNode, UserMembershipsContext } from './CustomOrgGroupRowComponent';
import { expandSheet } from './expandSheet';
import { useWholeOrganisation } from './useWholeOrganisation';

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
  /** False once somebody has deleted the user: "Done" could invite him again. */
  isStillMeant?: (state: RootState) => boolean;
}

export const CustomOrgGroupBottomSheetComponent = (props: CustomOrgGroupBottomSheetProps) => {
  const { isGroup, subOrgs, bottomSheetSelectionChange } = props;
  const tree = useRef<TreeListHandle>(null);
  const search = useTreeSearch(tree);
  useSheetSubject(props.isStillMeant);
  const { nodes, report } = useWholeOrganisation(tree, props.listData, bottomSheetSelectionChange, isGroup);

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
