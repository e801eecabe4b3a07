// What a text field asks of its form, and the stand-in for a field without one.
import type { FieldValues, UseFormGetValues, UseFormSetValue } from 'react-hook-form';

export type FormOperations = {
  name?: string;
  values: () => FieldValues | undefined;
  setValue: UseFormSetValue<FieldValues>;
  getValues: UseFormGetValues<FieldValues>;
  validateAll: () => Promise<boolean>;
};

const nothing = () => undefined;

export const noForm: FormOperations = {
  values: nothing,
  setValue: nothing,
  getValues: nothing as unknown as UseFormGetValues<FieldValues>,
  validateAll: () => Promise.resolve(false),
};
