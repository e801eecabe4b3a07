// On phones a press leaves the keyboard open, and the field in use has not told yet what was typed.
import { Keyboard } from 'react-native';

type Tell = () => void;

let tellNow: Tell | undefined;

export const beginTyping = (tell: Tell): void => void (tellNow = tell);

export const leaveTyping = (tell: Tell): void => {
  if (tellNow === tell) tellNow = undefined;
};

/** For whatever acts on typed numbers without being pressed after the field was left. */
export const finishTyping = (): void => {
  if (!tellNow) return;
  tellNow();
  tellNow = undefined;
  Keyboard.dismiss();
};
