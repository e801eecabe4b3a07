// "Done" and "cancel" beside a field that is edited in place.
import type { RefObject } from 'react';
import { View, type TextInputInstance } from 'react-native';
import type { FieldValues, UseFormGetValues, UseFormSetValue } from 'react-hook-form';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { Colors } from '@/components/theme/Colors';
import { keepFieldFocus } from './keepFieldFocus';
import { textInputStyles } from './textInputStyles';
import type { InLineEdit } from './types';

type InlineEditButtonsProps = {
  inLineEditOptions?: InLineEdit;
  isShown: boolean;
  fieldRef: RefObject<TextInputInstance | null>;
  defaultValue?: string;
  validationProps: {
    triggerValidation: () => Promise<boolean>;
    setValue: UseFormSetValue<FieldValues>;
    getValues: UseFormGetValues<FieldValues>;
    formName?: string;
  };
  testID?: string;
};

export const InlineEditButtons = ({
  inLineEditOptions,
  isShown,
  fieldRef,
  defaultValue = '',
  validationProps,
  testID,
}: InlineEditButtonsProps) => {
  if (!inLineEditOptions || !isShown) return null;
  const { triggerValidation, setValue, getValues, formName } = validationProps;
  const { onDonePress, onCancelPress } = inLineEditOptions;

  const done = async () => {
    if (!(await triggerValidation()) || !onDonePress) return;
    fieldRef.current?.blur();
    onDonePress(getValues);
  };

  const cancel = () => {
    if (formName) setValue(formName, defaultValue);
    fieldRef.current?.blur();
    onCancelPress?.();
  };

  return (
    <View {...keepFieldFocus} style={textInputStyles.editButtons}>
      <VTIconButton
        icon="check"
        iconColor={Colors.background}
        style={textInputStyles.done}
        size={18}
        onPress={() => void done()}
        testID={testID && `${testID}/BTN_DONE`}
      />
      <VTIconButton
        icon="close"
        iconColor={Colors.background}
        style={textInputStyles.cancel}
        size={18}
        onPress={cancel}
        testID={testID && `${testID}/BTN_CANCEL`}
      />
    </View>
  );
};
