// The three looks of the status bar. Colours count on Android only, where the bar has a background.
import { Platform } from 'react-native';
import { setStatusBar, type StatusBarLook } from '@/core/phone/statusBar';
import { Colors } from './Colors';

const dark: StatusBarLook = { content: 'light', background: Colors.primaryVariant };
const light: StatusBarLook = { content: 'dark', background: Colors.backgroundSecondary };

let ofScreen = light;
let isCovered = false;

const apply = (look: StatusBarLook) => {
  ofScreen = look;
  if (!isCovered) setStatusBar(look);
};

export const applyDarkStatusBar = () => apply(dark);

export const applyLightStatusBar = () => apply(light);

/** For a light page that lies over the screens. The returned function gives the bar back to the screen on top. */
export const coverStatusBar = (): (() => void) => {
  isCovered = true;
  setStatusBar(light);
  return () => {
    isCovered = false;
    setStatusBar(ofScreen);
  };
};

/**
 * Leaves the colour of the bar's texts alone: the screen below shows through, and has set one that can be read on it.
 */
export const applyTranslucentStatusBar = () => {
  if (Platform.OS !== 'ios') setStatusBar({ background: Colors.transparent, translucent: true });
};
