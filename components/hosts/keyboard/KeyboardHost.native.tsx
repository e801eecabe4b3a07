/** Tells everything inside where the keyboard is. Mounted once, around all screens. */
export { KeyboardProvider as KeyboardHost } from 'react-native-keyboard-controller';
