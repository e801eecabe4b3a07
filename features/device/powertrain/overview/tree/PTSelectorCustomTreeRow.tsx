import { useCallback, useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { TouchableRow, useRowButton } from '@/components/kit/TouchableRow/TouchableRow';
import type { TreeRowProps } from '@/components/kit/Tree/VTTreeList';
import { VTMenu } from '@/components/kit/VTMenu/VTMenu';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { AssetStatusIndicator } from '@/features/device/asset-status/views';
import { PowertrainsScreenTestIDs } from '../testIds';
import { holdsSensorsOf } from './holdsSensorsOf';
import { PTTreeNodeBadges } from './PTTreeNodeBadges';
import type { PowertrainTreeNode } from './treeData';
import { useTreeContext } from './treeContext';

const RowMenu = ({ node, testID }: { node: PowertrainTreeNode; testID: string }) => {
  const { menuOf } = useTreeContext();
  const [openFor, setOpenFor] = useState<string>();
  // The list gives the row to another node while its menu is open.
  const isOpen = openFor === node.id;
  return (
    <VTMenu
      visible={isOpen}
      showMenu={() => setOpenFor(node.id)}
      onDismiss={() => setOpenFor(undefined)}
      items={isOpen ? menuOf(node) : []}
      testID={`${testID}/MENU`}
    />
  );
};

const RowCaret = ({ isExpanded, onPress, testID }: { isExpanded: boolean; onPress: () => void; testID: string }) => {
  useRowButton(testID, onPress);
  return (
    <TouchableOpacity onPress={onPress} hitSlop={14} testID={testID} aria-label={testID} aria-expanded={isExpanded}>
      <VTExpandCollapseArrow type="caret" state={isExpanded ? 'collapsed' : 'right'} />
    </TouchableOpacity>
  );
};

const highlightOf = (node: PowertrainTreeNode, selected?: PowertrainTreeNode) => {
  if (!selected) return undefined;
  if (node.id === selected.id) return styles.selected;
  return holdsSensorsOf(node, selected) ? styles.holdsSelected : undefined;
};

export const PTSelectorCustomTreeRow = ({ node, level, isExpanded, onExpand }: TreeRowProps<PowertrainTreeNode>) => {
  const { navigation, selected, choose } = useTreeContext();
  const testID = `${PowertrainsScreenTestIDs.TREE_ROW}/${convertToUpperCaseAndReplace(node.name)}`;
  const unfold = () => {
    VTHapticFeedback.tap();
    onExpand();
  };
  const press = () => {
    if (!node.is_powertrain) {
      unfold();
      return;
    }
    VTHapticFeedback.soft();
    choose(node);
  };
  const latestPress = useLatestRef(press);
  const pressBadge = useCallback(() => latestPress.current(), [latestPress]);
  return (
    <TouchableRow
      activeOpacity={0.6}
      onPress={press}
      style={[styles.row, { paddingStart: level * 20 + 6 }, level > 0 && styles.deeper, highlightOf(node, selected)]}
      testID={testID}
      accessibilityLabel={testID}
      aria-selected={node.id === selected?.id}
    >
      <VTView style={styles.caret}>
        {node.children ? <RowCaret isExpanded={isExpanded} onPress={unfold} testID={`${testID}/EXPAND`} /> : null}
      </VTView>
      <AssetStatusIndicator asset={{ ...node, is_group: true }} navigation={navigation} />
      <VTView style={styles.texts}>
        <VTText fontWeight={node.is_powertrain ? 'medium' : 'regular'} numberOfLines={2}>
          {node.name}
        </VTText>
        <PTTreeNodeBadges node={node} level={level} onPress={pressBadge} />
      </VTView>
      <RowMenu node={node} testID={testID} />
    </TouchableRow>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 58,
    paddingVertical: 6,
    borderTopWidth: 1,
    borderTopColor: Colors.borderGrey,
  },
  deeper: { borderTopColor: `${Colors.borderGrey}66` },
  selected: { backgroundColor: `${Colors.tertiary}40` },
  holdsSelected: {
    backgroundColor: `${Colors.tertiary}0D`,
    outlineWidth: 1,
    outlineColor: Colors.tertiary,
    outlineStyle: 'solid',
    outlineOffset: -1,
  },
  caret: { width: 18, alignItems: 'center' },
  texts: { flex: 1, marginStart: 10 },
});
