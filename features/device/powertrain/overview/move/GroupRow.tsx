/*
 * Draws one row of the tree in which a new place is picked for a group or powertrain. The node
 * comes from the tree list, while what is being moved, the present pick and the callback come
 * through MoveContext, so a provider has to sit above the tree. canMoveTo decides whether the name
 * can be pressed. The caret lies outside the pressable name and still gets onExpand, so the way to
 * places below a refused one isn't tied to that refusal.
 */
import { createContext, useContext } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { TreeRowCaret } from '@/components/kit/Tree/TreeRowCaret';
import type { TreeRowProps } from '@/components/kit/Tree/VTTreeList';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { defaultTreeViewIndentationMultiplier } from '@/components/theme/commonStyles';
import { dummySubOrgSlug } from '@/core/utils/orgs';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import type { GroupNode } from '@/features/device/assets/public';
import { PowertrainsScreenTestIDs } from '../testIds';
import { canMoveTo, type MoveTargetNode } from './moveTargets';

interface MoveContextValue {
  moved?: GroupNode;
  target?: MoveTargetNode;
  choose: (target: MoveTargetNode) => void;
}

/**
 * Without a provider there is no moved node, and GroupRow then draws nothing; the empty choose
 * only spares the rows a check.
 */
export const MoveContext = createContext<MoveContextValue>({ choose: () => {} });

export const GroupRow = ({ node, level, isExpanded, onExpand }: TreeRowProps<MoveTargetNode>) => {
  const { moved, target, choose } = useContext(MoveContext);
  // Past this line moved is defined, which canMoveTo needs.
  if (node.name === dummySubOrgSlug || !moved) return null;
  // With moved at '5.8', the row of '5' is refused as the present parent, while the root with its
  // path '' can be chosen.
  const isPossible = canMoveTo(node.fq_dg_path, moved);
  // Before the first choice target is undefined, which equals no id, so no row is marked.
  const isChosen = node.id === target?.id;
  const testID = `${PowertrainsScreenTestIDs.MOVE_ROW}/${convertToUpperCaseAndReplace(node.name)}`;
  return (
    <VTHStack
      style={[
        styles.row,
        { paddingStart: 12 + level * defaultTreeViewIndentationMultiplier },
        isChosen && styles.chosen,
      ]}
    >
      <TouchableOpacity
        disabled={!isPossible}
        onPress={() => choose(node)}
        style={styles.choice}
        testID={testID}
        accessibilityLabel={testID}
        aria-selected={isChosen}
      >
        <VTText
          numberOfLines={2}
          ellipsizeMode="middle"
          fontWeight={isChosen ? 'medium' : 'regular'}
          color={isPossible ? Colors.primaryText : Colors.disabledText}
        >
          {node.name}
        </VTText>
      </TouchableOpacity>
      {node.children.length > 0 ? (
        <TreeRowCaret nodeId={node.id} isExpanded={isExpanded} onExpand={onExpand} isDimmed={!isPossible} />
      ) : null}
    </VTHStack>
  );
};

const styles = StyleSheet.create({
  row: { height: 50, alignItems: 'center', borderTopWidth: 0.5, borderTopColor: Colors.borderBlueGrey },
  chosen: { backgroundColor: `${Colors.tertiary}40` },
  choice: { flex: 1, height: '100%', justifyContent: 'center' },
});
