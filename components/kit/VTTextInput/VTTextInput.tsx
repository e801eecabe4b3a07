// The one text field of the app, alone or bound to the form around it.
import { FormTextInput } from './FormTextInput';
import { noForm } from './formOperations';
import { TextInputField } from './TextInputField';
import type { VTTextInputProps } from './types';

export { DefaultTextInput } from './DefaultTextInput';
export type { FormBinding, FormRules, InLineEdit, TextInputComponent, VTTextInputProps, VTTextInputRef } from './types';

export const VTTextInput = ({ form, ...rest }: VTTextInputProps) =>
  form?.enabled ? <FormTextInput {...rest} form={form} /> : <TextInputField {...rest} formOperations={noForm} />;
