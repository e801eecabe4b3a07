import type { ReactNode } from 'react';
import { type FieldValues, FormProvider, type UseFormReturn } from 'react-hook-form';

export type VTFormProps<Values extends FieldValues> = {
  methods: UseFormReturn<Values>;
  children?: ReactNode;
  // Not read: the form's methods hold all of it.
  register?: unknown;
  errors?: unknown;
  setValue?: unknown;
  validation?: unknown;
};

// The form that every form-bound text input inside finds.
export const VTForm = <Values extends FieldValues>({ methods, children }: VTFormProps<Values>) => (
  <FormProvider {...methods}>{children}</FormProvider>
);
