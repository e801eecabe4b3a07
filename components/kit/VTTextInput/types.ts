import type { ComponentType, Ref } from 'react';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle, TextInputInstance } from 'react-native';
import type { FieldValues, RegisterOptions, UseFormGetValues, UseFormSetValue, UseFormWatch } from 'react-hook-form';
import type { VTTextProps } from '@/components/kit/VTText/VTText';

export type FormRules = RegisterOptions<FieldValues, string>;

export type FormBinding = {
  enabled: boolean;
  name: string;
  // A function reads other fields of the form, such as the password that has to be typed again.
  rules?: FormRules | ((watch: UseFormWatch<FieldValues>) => FormRules);
  hideError?: boolean;
};

export type InLineEdit = {
  enabled: boolean;
  onDonePress?: (getValues: UseFormGetValues<FieldValues>) => void;
  onCancelPress?: () => void;
};

export type TextInputComponent = ComponentType<TextInputProps & { ref?: Ref<TextInputInstance> }>;

export type VTTextInputRef = {
  // The platform's own field, to focus, blur or clear.
  readonly textInput: TextInputInstance | null;
  readonly text: string;
};

export type VTTextInputProps = Omit<
  TextInputProps,
  'style' | 'value' | 'editable' | 'secureTextEntry' | 'onFocus' | 'onBlur'
> & {
  ref?: Ref<VTTextInputRef>;
  label?: string;
  simpleLabelOptions?: { enabled: boolean; props?: VTTextProps };
  type?: 'password' | 'text';
  defaultValue?: string;
  forceValue?: string;
  disabled?: boolean;
  styleModifier?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  hideUnderline?: boolean;
  onFocus?: () => void;
  onBlur?: (
    values: FieldValues | undefined,
    setValue: UseFormSetValue<FieldValues>,
    getValues: UseFormGetValues<FieldValues>,
  ) => void;
  form?: FormBinding;
  formLessError?: string | null;
  inLineEdit?: InLineEdit;
  CustomTextInput?: TextInputComponent;
};
