// A finger and a keyboard for tests of the phone's own files: who gets a press is asked as the toolkit asks.
import { act, fireEvent } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

interface FieldFocus {
  registerInput: (field: object) => void;
  focusInput: (field: object) => void;
  blurInput: (field: object) => void;
}

// The toolkit's record of the field that has the focus; it has no types.
const fieldFocus = (): FieldFocus => require('react-native/Libraries/Components/TextInput/TextInputState').default;

const keyboard = { screenX: 0, screenY: 500, width: 400, height: 300 };
// What Android reports when the keyboard has closed: the screen seems to end above the system's own bar.
const afterKeyboard = { screenX: 0, screenY: 728, width: 400, height: 0 };
const field = { currentProps: {} };

/** Somebody types: a field has the focus, and the keyboard is open. */
export const openKeyboard = (): void => {
  fieldFocus().registerInput(field);
  fieldFocus().focusInput(field);
  act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: keyboard }));
};

export const closeKeyboard = (): void => {
  fieldFocus().blurInput(field);
  act(() => DeviceEventEmitter.emit('keyboardDidHide', { endCoordinates: afterKeyboard }));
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
