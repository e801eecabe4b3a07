// The kit's buttons and text inputs.
export { type VTButtonProps, VTButton } from './kit/VTButton/VTButton';
export {
  VTTextInput,
  DefaultTextInput,
  type FormBinding,
  type FormRules,
  type InLineEdit,
  type TextInputComponent,
  type VTTextInputProps,
  type VTTextInputRef,
} from './kit/VTTextInput/VTTextInput';
export { type VTIconButtonProps, VTIconButton } from './kit/VTIconButton/VTIconButton';
export { type VTFormProps, VTForm } from './kit/VTForm/VTForm';
export { type VTErrorTextProps, VTErrorText } from './kit/VTErrorText/VTErrorText';
