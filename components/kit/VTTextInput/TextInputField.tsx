// Label, field, underline, buttons and error of one text input, whether or not a form holds its value.
import { memo, useImperativeHandle, useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { VTErrorText } from '@/components/kit/VTErrorText/VTErrorText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { DefaultTextInput } from './DefaultTextInput';
import type { FormOperations } from './formOperations';
import { InlineEditButtons } from './InlineEditButtons';
import { PasswordEye } from './PasswordEye';
import { TextInputLabel } from './TextInputLabel';
import { textInputStyles } from './textInputStyles';
import type { TextInputComponent, VTTextInputProps } from './types';

const underlineColour = (isFocused: boolean, isHidden?: boolean) => {
  if (isHidden) return Colors.transparent;
  return isFocused ? Colors.secondary : Colors.borderGrey;
};

type TextInputFieldProps = Omit<VTTextInputProps, 'form'> & { formOperations: FormOperations };

const Field = (props: TextInputFieldProps) => {
  const {
    ref,
    label,
    simpleLabelOptions,
    type,
    defaultValue,
    forceValue,
    disabled,
    styleModifier,
    containerStyle,
    hideUnderline,
    onChangeText,
    onFocus,
    onBlur,
    formLessError,
    inLineEdit,
    CustomTextInput = DefaultTextInput as TextInputComponent,
    formOperations,
    testID,
    ...rest
  } = props;
  const field = useRef<TextInputInstance>(null);
  const [isFocused, setIsFocused] = useState(false);
  // Left without "done" or "cancel", a changed text must not pass for a saved one.
  const [leftText, setLeftText] = useState(defaultValue);
  const isEditing = Boolean(inLineEdit?.enabled) && (isFocused || (leftText ?? '') !== (defaultValue ?? ''));
  const [isHidden, setIsHidden] = useState(type === 'password');
  // The platform's field keeps the text: only a key press that fills or empties it draws this again.
  const text = useRef(defaultValue || forceValue || '');
  const [hasText, setHasText] = useState(Boolean(defaultValue || forceValue));
  const [edits, setEdits] = useState(0);
  const latestForced = useLatestRef(forceValue);

  useImperativeHandle(
    ref,
    () => ({
      get textInput() {
        return field.current;
      },
      get text() {
        return latestForced.current ?? text.current;
      },
    }),
    [latestForced],
  );

  const keep = (next: string) => {
    text.current = next;
    setHasText(next !== '');
  };

  const change = (next: string) => {
    onChangeText?.(next);
    keep(next);
  };
  const focus = () => {
    setIsFocused(true);
    onFocus?.();
  };
  const blur = () => {
    setIsFocused(false);
    setLeftText(text.current);
    onBlur?.(formOperations.values(), formOperations.setValue, formOperations.getValues);
  };
  const cancelEdit = () => {
    // Phones let nobody else change what their field holds: a new one begins with the old text.
    setEdits(count => count + 1);
    setIsFocused(false);
    keep(defaultValue ?? '');
    setLeftText(defaultValue);
    inLineEdit?.onCancelPress?.();
  };

  const hasFloatingLabel = Boolean(label) && !simpleLabelOptions?.enabled;
  return (
    <VTView style={containerStyle}>
      <TextInputLabel
        label={label}
        simple={simpleLabelOptions}
        isFocused={isFocused}
        hasText={forceValue === undefined ? hasText : forceValue !== ''}
        defaultValue={defaultValue}
        disabled={disabled}
      />
      {/* The buttons keep to the field, whatever stands above and below it. */}
      <VTView style={hasFloatingLabel && textInputStyles.belowFloatingLabel}>
        <CustomTextInput
          key={edits}
          autoCapitalize="none"
          placeholderTextColor={Colors.borderBlueGrey}
          selectionColor={Colors.tertiary}
          aria-label={testID ?? label}
          {...rest}
          ref={field}
          testID={testID}
          editable={!disabled}
          secureTextEntry={isHidden}
          {...(forceValue === undefined ? { defaultValue } : { value: forceValue })}
          onChangeText={change}
          onFocus={focus}
          onBlur={blur}
          style={[
            textInputStyles.field,
            disabled && textInputStyles.disabledField,
            isEditing && textInputStyles.besideEditButtons,
            styleModifier,
          ]}
        />
        {type === 'password' ? (
          <PasswordEye isHidden={isHidden} onToggle={() => setIsHidden(!isHidden)} testID={testID} />
        ) : null}
        <InlineEditButtons
          inLineEditOptions={inLineEdit && { ...inLineEdit, onCancelPress: cancelEdit }}
          isShown={isEditing}
          fieldRef={field}
          defaultValue={defaultValue}
          validationProps={{
            triggerValidation: formOperations.validateAll,
            setValue: formOperations.setValue,
            getValues: formOperations.getValues,
            formName: formOperations.name,
          }}
          testID={testID}
        />
      </VTView>
      <VTView
        style={textInputStyles.underline}
        backgroundColor={underlineColour(isFocused, disabled || hideUnderline)}
      />
      <VTErrorText error={formLessError} />
    </VTView>
  );
};

export const TextInputField = memo(Field);
