// A text input whose value, rules and error live in the form around it.
import { useCallback, useMemo } from 'react';
import { useController, useFormContext } from 'react-hook-form';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { VTErrorText } from '@/components/kit/VTErrorText/VTErrorText';
import { VTView } from '@/components/kit/VTView/VTView';
import { TextInputField } from './TextInputField';
import type { FormBinding, VTTextInputProps } from './types';

// Addresses are pasted with blanks around them, which no account has.
const storedText = (name: string, text: string) => (name === 'email' ? text.trim() : text);

export const FormTextInput = ({ form, onChangeText, ...rest }: VTTextInputProps & { form: FormBinding }) => {
  const { control, watch, setValue, getValues, trigger, formState } = useFormContext();
  const { name, rules, hideError } = form;
  const { fieldState } = useController({
    name,
    control,
    rules: typeof rules === 'function' ? rules(watch) : rules,
    defaultValue: rest.defaultValue,
  });

  // Each key press changes the form and draws this component again. The same object each time keeps the field itself
  // from being drawn again.
  const formOperations = useMemo(
    () => ({ name, values: getValues, setValue, getValues, validateAll: () => trigger() }),
    [name, setValue, getValues, trigger],
  );
  const faulty = useLatestRef(Object.keys(formState.errors));
  const change = useCallback(
    (text: string) => {
      setValue(name, storedText(name, text));
      // Checks all fields with errors again: a change here can also correct a field that must match this one.
      if (faulty.current.length > 0) void trigger(faulty.current);
      onChangeText?.(text);
    },
    [name, setValue, trigger, faulty, onChangeText],
  );

  return (
    <VTView>
      <TextInputField {...rest} onChangeText={change} formOperations={formOperations} />
      {hideError ? null : <VTErrorText error={fieldState.error?.message} />}
    </VTView>
  );
};
