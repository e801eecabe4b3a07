import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { Platform, Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText, type VTTextProps } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';

// "indeterminate": some, but not all, of what the box stands for is checked.
export type CheckboxValue = boolean | 'indeterminate';

export type VTCheckboxProps = {
  value: CheckboxValue;
  onValueChange?: (next: boolean) => void;
  text?: string;
  disabled?: boolean;
  // Refuses presses like "disabled", but leaves the label its colour.
  blockCheckboxTouches?: boolean;
  color?: string;
  viewStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textTouchableStyle?: StyleProp<ViewStyle>;
  numberOfLines?: number;
  ellipsizeMode?: VTTextProps['ellipsizeMode'];
  testID?: string;
};

// Drawn by us: trees hold many of these, and the library's box costs several times as much.
const glyphOf = (value: CheckboxValue) =>
  value === 'indeterminate' ? 'minus-box' : value ? 'checkbox-marked' : 'checkbox-blank-outline';

export const VTCheckbox = ({
  value,
  onValueChange,
  text,
  disabled,
  blockCheckboxTouches,
  color = Colors.primaryVariant,
  testID,
  ...look
}: VTCheckboxProps) => {
  const isRefused = disabled || blockCheckboxTouches || false;

  const press = () => {
    if (isRefused) return VTHapticFeedback.warning();
    const next = value === 'indeterminate' || !value;
    if (next) VTHapticFeedback.light();
    else VTHapticFeedback.soft();
    onValueChange?.(next);
  };

  return (
    <VTHStack style={[vtCheckboxStyles.row, isRefused && styles.refused, look.viewStyle]}>
      {/* Never disabled: a refused press still answers with a haptic. */}
      <Pressable
        role="checkbox"
        onPress={press}
        style={vtCheckboxStyles.box}
        testID={testID}
        aria-label={testID ?? text}
        aria-checked={value === 'indeterminate' ? 'mixed' : value}
        aria-disabled={isRefused}
      >
        <MaterialCommunityIcons name={glyphOf(value)} size={29} color={color} />
      </Pressable>
      {text ? (
        <Pressable
          onPress={press}
          disabled={isRefused}
          accessible={false}
          focusable={false}
          style={[styles.label, look.textTouchableStyle]}
        >
          <VTText
            color={disabled ? Colors.disabledText : undefined}
            numberOfLines={look.numberOfLines}
            ellipsizeMode={look.ellipsizeMode}
            style={[styles.text, look.textStyle]}
          >
            {text}
          </VTText>
        </Pressable>
      ) : null}
    </VTHStack>
  );
};

// For callers that lay out their own row around a box.
export const vtCheckboxStyles = StyleSheet.create({
  row: { alignItems: 'center', alignSelf: 'center' },
  box: { width: 43, height: 43, marginStart: 5, alignItems: 'center', justifyContent: 'center' },
});

const styles = StyleSheet.create({
  refused: { opacity: 0.4 },
  label: { flexShrink: 1, minHeight: 44, justifyContent: 'center', paddingStart: 4 },
  text: { marginTop: Platform.OS === 'android' ? 2 : 0 },
});
