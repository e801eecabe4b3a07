// A form field whose choice is made in a sheet: the owner's press handler opens it.
import type { ReactElement } from 'react';
import { Keyboard, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { TouchableRow } from '@/components/kit/TouchableRow/TouchableRow';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { VTFieldLabelText } from './VTFieldLabelText';

export type VTBottomSheetFieldProps = {
  label?: string;
  selectedOptionText?: string;
  onPress?: () => void;
  isLoading?: boolean;
  isLabelTextDisabled?: boolean;
  isDisabled?: boolean;
  disabledOpacity?: number;
  hideRightIcon?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  fieldTextStyle?: StyleProp<TextStyle>;
  testID?: string;
  customComponent?: ReactElement;
};

export const VTBottomSheetField = (props: VTBottomSheetFieldProps) => {
  const { label, isLoading, isDisabled, disabledOpacity = 0.4, testID } = props;
  const takesNoPress = isLoading || isDisabled || false;
  const press = () => {
    Keyboard.dismiss();
    props.onPress?.();
  };
  return (
    <>
      {label ? (
        <VTFieldLabelText label={label} disabled={props.isLabelTextDisabled} disabledOpacity={disabledOpacity} />
      ) : null}
      <TouchableRow
        activeOpacity={0.4}
        onPress={press}
        disabled={takesNoPress}
        style={[styles.field, takesNoPress && { opacity: disabledOpacity }, props.containerStyle]}
        testID={testID}
        accessibilityLabel={testID}
        accessibilityRole="button"
      >
        {props.customComponent ?? (
          <VTText numberOfLines={1} style={[styles.choice, props.fieldTextStyle]}>
            {props.selectedOptionText}
          </VTText>
        )}
        {props.hideRightIcon ? null : isLoading ? (
          <VTSpinner size={16} />
        ) : (
          <VTIcon type="FontAwesome" name="caret-down" size={16} color={Colors.darkGrey} />
        )}
      </TouchableRow>
    </>
  );
};

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: Colors.borderGrey,
    borderRadius: 22,
    backgroundColor: Colors.background,
  },
  choice: { flexGrow: 1, flexShrink: 1, marginEnd: 6 },
});
