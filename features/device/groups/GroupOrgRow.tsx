/*
 * Draws one group of the picker's tree. A press on the name announces the group as an event
 * instead of calling back through the tree, while the caret beside it only unfolds the children.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { TreeRowCaret } from '@/components/kit/Tree/TreeRowCaret';
import type { TreeRowProps } from '@/components/kit/Tree/VTTreeList';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { defaultTreeViewIndentationMultiplier } from '@/components/theme/commonStyles';
import { dummySubOrgSlug } from '@/core/utils/orgs';
import { AssetCardBadgeTextComponent, useOwnerName, useSelectedOrgName } from '@/features/device/asset-status/views';
import { announcePick } from './groupPick';
import type { GroupPickerNode } from './pickableGroups';

export const GroupOrgRow = ({ node, level, isExpanded, onExpand }: TreeRowProps<GroupPickerNode>) => {
  const orgName = useSelectedOrgName();
  // A group without a known owner name, or with an empty one, is labelled with the selected
  // organisation.
  const label = useOwnerName(node.suborg_uuid) || orgName;
  // Has to stay below the hooks, which must run in the same order on every render.
  if (node.name === dummySubOrgSlug) return null;
  const pick = () =>
    announcePick({
      fqdgPath: node.fq_dg_path,
      selectedGroupName: node.name,
      selectedGroupId: node.id,
      selectedOrgName: label,
    });
  // The top level starts at 16 and each level below adds one indentation step. An empty `children`
  // array has length 0, so such a group gets no caret.
  return (
    <VTHStack style={[styles.row, { paddingStart: 16 + level * defaultTreeViewIndentationMultiplier }]}>
      <TouchableOpacity
        onPress={pick}
        style={styles.choice}
        testID={`GROUP_SELECTION/${node.id}`}
        accessibilityLabel={`GROUP_SELECTION/${node.id}`}
      >
        <VTText numberOfLines={2} ellipsizeMode="middle" style={styles.name}>
          {node.name}
        </VTText>
        {label ? <AssetCardBadgeTextComponent label={label} /> : null}
      </TouchableOpacity>
      {node.children?.length ? <TreeRowCaret nodeId={node.id} isExpanded={isExpanded} onExpand={onExpand} /> : null}
    </VTHStack>
  );
};

const styles = StyleSheet.create({
  row: { height: 50, alignItems: 'center', borderTopWidth: 0.5, borderTopColor: Colors.borderBlueGrey },
  choice: { flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { maxWidth: '70%' },
});
