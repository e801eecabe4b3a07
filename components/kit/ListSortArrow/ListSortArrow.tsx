import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTTooltip } from '@/components/kit/VTTooltip/VTTooltip';
import { Colors } from '@/components/theme/Colors';

export type ListSortArrowProps = {
  onPress?: () => void;
  listSortOrder?: string;
  sortViewStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

export const ListSortArrow = ({ onPress, listSortOrder, sortViewStyle, testID }: ListSortArrowProps) => (
  <VTTooltip title="Reverse sort direction">
    <TouchableOpacity
      onPress={onPress}
      style={[styles.area, sortViewStyle]}
      testID={testID}
      accessibilityLabel={testID}
      accessibilityRole="button"
    >
      <VTIcon
        type="MaterialCommunityIcons"
        name="sort-ascending"
        size={22}
        color={Colors.darkGrey}
        style={listSortOrder === 'asc' ? undefined : styles.flipped}
      />
    </TouchableOpacity>
  </VTTooltip>
);

const styles = StyleSheet.create({
  area: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  flipped: { transform: [{ scaleY: -1 }] },
});
