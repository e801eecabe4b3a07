import type { TextInputInstance } from 'react-native';

// In a browser the field is the page's own input element.
export const setNativeText = (field: TextInputInstance | null, text: string): void => {
  if (field) (field as unknown as HTMLInputElement).value = text;
};
