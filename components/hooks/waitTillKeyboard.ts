/*
 * Turns a keyboard event into a promise with a time limit. Whichever comes first, event or timer,
 * also ends the other.
 */
import { Keyboard } from 'react-native';

const waitFor =
  (event: 'keyboardDidHide' | 'keyboardDidShow', what: string) =>
  (timeoutMs: number = 200): Promise<void> =>
    new Promise((resolve, reject) => {
      const listener = Keyboard.addListener(event, () => {
        clearTimeout(timer);
        listener.remove();
        resolve();
      });
      const timer = setTimeout(() => {
        listener.remove();
        reject(new Error(`Timeout of ${timeoutMs}ms exceeded while waiting for keyboard to ${what}`));
      }, timeoutMs);
    });

/**
 * With the keyboard already hidden no event comes and this rejects, so ask first whether it shows.
 */
export const waitTillKeyboardDismiss = waitFor('keyboardDidHide', 'dismiss');
export const waitTillKeyboardShow = waitFor('keyboardDidShow', 'show');
