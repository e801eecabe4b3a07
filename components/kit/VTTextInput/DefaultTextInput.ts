import { TextInput } from 'react-native';

// The platform's plain text field.
export const DefaultTextInput = TextInput;
