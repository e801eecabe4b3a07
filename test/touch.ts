// A finger and a keyboard for tests of the phone's own files: who gets a press is asked as the toolkit asks.
import { act, fireEvent } from '@testing-library/react-native';
import { DeviceEventEmitter, Dimensions, Platform } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

interface FieldFocus {
  registerInput: (field: object) => void;
  focusInput: (field: object) => void;
  blurInput: (field: object) => void;
}

// The toolkit's record of the field that has the focus; it has no types.
const fieldFocus = (): FieldFocus => require('react-native/Libraries/Components/TextInput/TextInputState').default;

const { width, height: screenHeight } = Dimensions.get('screen');
export const keyboardHeight = 300;
const keyboard = { screenX: 0, screenY: screenHeight - keyboardHeight, width, height: keyboardHeight };
// What Android reports when the keyboard has closed: the screen seems to end above the system's own bar.
const afterKeyboard = { screenX: 0, screenY: screenHeight - 72, width, height: 0 };
const field = { currentProps: {} };

/** Only iPhones tell before the keyboard moves. */
const tell = (change: 'Show' | 'Hide', endCoordinates: typeof keyboard) =>
  act(() => {
    const event = { endCoordinates, duration: 250, easing: 'keyboard' };
    if (Platform.OS === 'ios') DeviceEventEmitter.emit(`keyboardWill${change}`, event);
    DeviceEventEmitter.emit(`keyboardDid${change}`, event);
  });

/** Somebody types: a field has the focus, and the keyboard is open. */
export const openKeyboard = (): void => {
  fieldFocus().registerInput(field);
  fieldFocus().focusInput(field);
  tell('Show', keyboard);
};

export const closeKeyboard = (): void => {
  fieldFocus().blurInput(field);
  tell('Hide', afterKeyboard);
};

const around = (element: ReactTestInstance): ReactTestInstance[] =>
  element.parent ? [...around(element.parent), element.parent] : [];

/** What lies around a button may take the touch before it, the outermost first. */
export const touch = (element: ReactTestInstance): void => {
  const start = { target: element, nativeEvent: { touches: [{}] } };
  const taker = around(element).find(
    ({ type, props }) => typeof type === 'string' && props.onStartShouldSetResponderCapture?.(start),
  );
  if (taker) act(() => void taker.props.onResponderRelease?.({ target: element, nativeEvent: { touches: [] } }));
  else fireEvent.press(element);
};
