// The three looks of the status bar. Colours count on Android only, where the bar has a background.
import { Platform } from 'react-native';
import { setStatusBar } from '@/core/phone/statusBar';
import { Colors } from './Colors';

export const applyDarkStatusBar = () => setStatusBar({ content: 'light', background: Colors.primaryVariant });

export const applyLightStatusBar = () => setStatusBar({ content: 'dark', background: Colors.backgroundSecondary });

/**
 * Leaves the colour of the bar's texts alone: the screen below shows through, and has set one that can be read on it.
 */
export const applyTranslucentStatusBar = () => {
  if (Platform.OS !== 'ios') setStatusBar({ background: Colors.transparent, translucent: true });
};
