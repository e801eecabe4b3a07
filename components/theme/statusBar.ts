// The three looks of the status bar. Colours count on Android only, where the bar has a background.
import { Platform } from 'react-native';
import { setStatusBar } from '@/core/phone/statusBar';
import { Colors } from './Colors';

export const applyDarkStatusBar = () => setStatusBar({ content: 'light', background: Colors.primaryVariant });

export const applyLightStatusBar = () => setStatusBar({ content: 'dark', background: Colors.backgroundSecondary });

/** The screen below shows through, and has chosen already what can be read on it. */
export const applyTranslucentStatusBar = () => {
  if (Platform.OS !== 'ios') setStatusBar({ background: Colors.transparent, translucent: true });
};
