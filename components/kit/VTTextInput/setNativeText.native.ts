import type { TextInputInstance } from 'react-native';

// Changes the text of a field that keeps its own.
export const setNativeText = (field: TextInputInstance | null, text: string): void => field?.setNativeProps({ text });
