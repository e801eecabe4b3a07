import type { TextInput } from 'react-native';

// Changes the text of a field that keeps its own.
export const setNativeText = (field: TextInput | null, text: string): void => field?.setNativeProps({ text });
