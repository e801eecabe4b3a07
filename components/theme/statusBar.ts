// The three looks of the status bar. Colours count on Android only, where the bar has a background.
import { Platform } from 'react-native';
import { setStatusBar } from '@/core/phone/statusBar';
import { Colors } from './Colors';

export const applyDarkStatusBar = () => setStatusBar({ content: 'light', background: Colors.primaryVariant });

export const applyLightStatusBar = () => setStatusBar({ content: 'dark', background: Colors.backgroundSecondary });

export const applyTranslucentStatusBar = () => {
  if (Platform.OS !== 'ios') setStatusBar({ content: 'light', background: Colors.transparent, translucent: true });
};
