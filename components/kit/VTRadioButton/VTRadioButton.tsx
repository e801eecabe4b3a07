import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { RadioButton } from 'react-native-paper';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText, type VTTextProps } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';

export type VTRadioButtonProps = {
  value: boolean;
  onValueChange?: (next: boolean) => void;
  // The value that the control stands for.
  radioButtonValueKey?: string;
  text?: string;
  viewStyle?: StyleProp<ViewStyle>;
  numberOfLines?: number;
  ellipsizeMode?: VTTextProps['ellipsizeMode'];
  textStyle?: StyleProp<TextStyle>;
  textTouchableStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  color?: string;
  testID?: string;
};

export const VTRadioButton = ({
  value,
  onValueChange,
  radioButtonValueKey = '',
  text,
  disabled,
  color = Colors.primaryVariant,
  testID,
  ...look
}: VTRadioButtonProps) => {
  // A checked one reports false as well: its owner decides what a second press means.
  const press = () => {
    onValueChange?.(!value);
    VTHapticFeedback.soft();
  };
  return (
    <VTHStack style={[styles.row, disabled && styles.disabled, look.viewStyle]}>
      <RadioButton.Android
        value={radioButtonValueKey}
        status={value ? 'checked' : 'unchecked'}
        onPress={press}
        disabled={disabled}
        color={color}
        uncheckedColor={color}
        testID={testID}
        aria-label={testID ?? text}
        aria-checked={value}
      />
      {text ? (
        <Pressable
          onPress={press}
          disabled={disabled}
          accessible={false}
          focusable={false}
          style={[styles.label, look.textTouchableStyle]}
        >
          <VTText
            color={disabled ? Colors.disabledText : undefined}
            numberOfLines={look.numberOfLines}
            ellipsizeMode={look.ellipsizeMode}
            style={look.textStyle}
          >
            {text}
          </VTText>
        </Pressable>
      ) : null}
    </VTHStack>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center' },
  disabled: { opacity: 0.4 },
  label: { flexShrink: 1, minHeight: 44, justifyContent: 'center', paddingStart: 4 },
});
