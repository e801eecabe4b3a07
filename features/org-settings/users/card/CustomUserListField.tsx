import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { useRowButton } from '@/components/kit/TouchableRow/TouchableRow';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

interface CustomUserListFieldProps {
  title: string;
  selectedText: string;
  onUserListFieldclicked: () => void;
  isDisabled?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** One setting of a user: its name over its value; a press opens the sheet that changes it. */
export const CustomUserListField = ({
  title,
  selectedText,
  onUserListFieldclicked,
  isDisabled,
  testID,
  style,
}: CustomUserListFieldProps) => {
  useRowButton(testID, isDisabled ? undefined : onUserListFieldclicked);
  return (
    <TouchableOpacity
      activeOpacity={0.5}
      onPress={onUserListFieldclicked}
      disabled={isDisabled}
      style={[styles.row, style]}
      testID={testID}
      accessibilityLabel={testID}
      accessibilityRole="button"
    >
      <VTView style={styles.texts}>
        <VTText fontSize="h5" color={Colors.disabledText}>
          {title}
        </VTText>
        <VTText fontSize="h4" numberOfLines={1} color={isDisabled ? Colors.disabledText : Colors.primaryText}>
          {selectedText}
        </VTText>
      </VTView>
      {isDisabled ? null : <VTIcon type="FontAwesome" name="caret-down" size={16} color={Colors.darkGrey} />}
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.borderGrey,
  },
  texts: { flex: 1, marginEnd: 8 },
});
