/*
 * Follows the keyboard's visibility and height for its caller, and passes on the news that it is
 * about to move. State changes only on the "did" events; the "will" events just call the caller's
 * functions.
 */
import { useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent } from 'react-native';
import { useLatestRef } from './useLatestRef';

type KeyboardState = { isKeyboardVisible: boolean; keyboardHeight: number };

// The two callbacks run before the keyboard moves, on the platforms that tell so.
type KeyboardOptions = {
  onKeyboardWillShow?: (event: KeyboardEvent) => void;
  onKeyboardWillHide?: (event: KeyboardEvent) => void;
};

/**
 * One shared object, so hiding what is already hidden sets the same state and changes nothing.
 */
const hidden: KeyboardState = { isKeyboardVisible: false, keyboardHeight: 0 };

export const useKeyboard = (options: KeyboardOptions = {}): KeyboardState => {
  const [keyboard, setKeyboard] = useState(hidden);
  // The options may be a new object at each drawing; through the ref the listeners stay and still
  // call the newest functions.
  const latest = useLatestRef(options);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', event =>
        setKeyboard({ isKeyboardVisible: true, keyboardHeight: event.endCoordinates.height }),
      ),
      Keyboard.addListener('keyboardDidHide', () => setKeyboard(hidden)),
      Keyboard.addListener('keyboardWillShow', event => latest.current.onKeyboardWillShow?.(event)),
      Keyboard.addListener('keyboardWillHide', event => latest.current.onKeyboardWillHide?.(event)),
    ];
    return () => listeners.forEach(listener => listener.remove());
  }, [latest]);
  return keyboard;
};
