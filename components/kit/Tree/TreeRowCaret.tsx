import { StyleSheet } from 'react-native';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTTouchableRipple } from '@/components/kit/VTTouchableRipple/VTTouchableRipple';
import { Colors } from '@/components/theme/Colors';

type TreeRowCaretProps = {
  nodeId: string;
  isExpanded: boolean;
  onExpand: () => void;
  /** The row can't be ticked; what lies below it may still be looked at. */
  isDimmed?: boolean;
};

/** Unfolds and folds what lies below a row of a tree. */
export const TreeRowCaret = ({ nodeId, isExpanded, onExpand, isDimmed = false }: TreeRowCaretProps) => (
  <VTTouchableRipple onPress={onExpand} style={styles.touchArea} testID={`EXPAND/${nodeId}`}>
    <VTExpandCollapseArrow
      type="caret"
      state={isExpanded ? 'collapsed' : 'right'}
      style={isDimmed ? styles.dimmed : undefined}
    />
  </VTTouchableRipple>
);

const styles = StyleSheet.create({
  touchArea: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dimmed: { tintColor: Colors.disabledText },
});
