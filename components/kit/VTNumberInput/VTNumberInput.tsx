// A number typed on the numeric keypad: clean at every key, within its limits when the field is left.
import { type Ref, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextInputProps, type TextStyle, type ViewStyle } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import {
  type TextInputComponent,
  VTTextInput,
  type VTTextInputProps,
  type VTTextInputRef,
} from '@/components/kit/VTTextInput/VTTextInput';
import { textInputStyles } from '@/components/kit/VTTextInput/textInputStyles';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { beginTyping, leaveTyping } from './typing';
import { type NumberTextOptions, useNumberText } from './useNumberText';

export type VTNumberInputProps = NumberTextOptions & {
  labelText?: string;
  // Before the field instead of above it.
  labelToTheSide?: boolean;
  disabled?: boolean;
  isLoading?: boolean;
  spinnerStyle?: StyleProp<ViewStyle>;
  dividerVisible?: boolean;
  dividerStyleModifier?: StyleProp<ViewStyle>;
  disableUnderline?: boolean;
  CustomTextInput?: TextInputComponent;
  onBlur?: VTTextInputProps['onBlur'];
  onSubmitEditing?: TextInputProps['onSubmitEditing'];
  error?: string | null;
  textInputRef?: Ref<VTTextInputRef>;
  viewStyle?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
  testID?: string;
};

/** Tells the typed number once, when the field is left or when somebody needs it before. */
const useTelling = (finish: () => void) => {
  const latest = useLatestRef(finish);
  const isTold = useRef(false);
  const [tellEarly] = useState(() => () => {
    latest.current();
    isTold.current = true;
  });
  const enter = () => {
    isTold.current = false;
    beginTyping(tellEarly);
  };
  const leave = () => {
    leaveTyping(tellEarly);
    if (!isTold.current) finish();
    isTold.current = false;
  };
  return { enter, leave };
};

export const VTNumberInput = (props: VTNumberInputProps) => {
  const { labelText, labelToTheSide, disabled, testID } = props;
  const { shown, type, finish } = useNumberText(props);
  const { enter, leave } = useTelling(finish);
  const isLabelAbove = Boolean(labelText) && !labelToTheSide;
  return (
    <VTView style={[styles.row, disabled && styles.disabled, props.viewStyle]}>
      {props.dividerVisible ? <VTView style={[styles.divider, props.dividerStyleModifier]} /> : null}
      {labelToTheSide && labelText ? (
        <VTText disableTrim style={styles.sideLabel}>
          {labelText}
        </VTText>
      ) : null}
      <VTTextInput
        ref={props.textInputRef}
        label={isLabelAbove ? labelText : undefined}
        forceValue={shown}
        onChangeText={type}
        onFocus={enter}
        onBlur={(...form) => {
          leave();
          props.onBlur?.(...form);
        }}
        onSubmitEditing={props.onSubmitEditing}
        disabled={disabled}
        hideUnderline={props.disableUnderline}
        formLessError={props.error}
        CustomTextInput={props.CustomTextInput}
        keyboardType={props.acceptDecimal ? 'decimal-pad' : 'number-pad'}
        returnKeyType="done"
        numberOfLines={1}
        containerStyle={[styles.field, !labelToTheSide && styles.alone]}
        styleModifier={props.textInputStyle}
        testID={testID}
      />
      {props.isLoading ? (
        <VTSpinner size={16} style={props.spinnerStyle ?? [styles.spinner, isLabelAbove && styles.belowLabel]} />
      ) : null}
    </VTView>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  disabled: { opacity: 0.4 },
  divider: { width: 1, height: '100%', marginHorizontal: 10, backgroundColor: Colors.borderGrey },
  sideLabel: { marginEnd: 5 },
  field: { minWidth: 40, maxWidth: 200, flexShrink: 1 },
  // Phones make a field only as wide as its text, whatever stands above it.
  alone: { flexGrow: 1 },
  // Over the end of the field.
  spinner: { marginStart: -20 },
  belowLabel: textInputStyles.belowFloatingLabel,
});
