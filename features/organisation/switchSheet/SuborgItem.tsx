/*
 * Draws one sub-organisation as a row of the switch sheet and hands the whole row object back when
 * pressed, so the parent learns the organisation above it as well. Whether the row is chosen comes
 * from the parent and changes background and text colour together. Its height is the number from
 * which the list computes its scroll offsets, so the two must stay the same.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTouchableRipple } from '@/components/kit/VTTouchableRipple/VTTouchableRipple';
import { Colors } from '@/components/theme/Colors';
import type { SubOrgRow } from './choice';
import { rowHeight } from './rowLayout';

interface Props {
  subOrg: SubOrgRow;
  isChosen: boolean;
  onPress: (subOrg: SubOrgRow) => void;
  testID: string;
}

export const SuborgItem = memo(({ subOrg, isChosen, onPress, testID }: Props) => (
  <VTTouchableRipple style={[styles.row, isChosen && styles.chosen]} onPress={() => onPress(subOrg)} testID={testID}>
    <VTText numberOfLines={1} color={isChosen ? Colors.secondaryText : Colors.primaryText}>
      {subOrg.name}
    </VTText>
  </VTTouchableRipple>
));

const styles = StyleSheet.create({
  row: {
    height: rowHeight,
    justifyContent: 'center',
    paddingStart: 32,
    paddingEnd: 16,
    borderBottomWidth: 0.5,
    borderBottomColor: Colors.borderGreySecondary,
    backgroundColor: Colors.background,
  },
  chosen: { backgroundColor: Colors.primary },
});
