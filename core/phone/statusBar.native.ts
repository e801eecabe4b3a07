import { Platform, StatusBar } from 'react-native';
import { NavigationBar } from 'expo-navigation-bar';
import * as SystemUI from 'expo-system-ui';
import type { SystemBars } from './statusBar.types';

export type { StatusBarLook } from './statusBar.types';

const isAndroid = Platform.OS === 'android';

export const setStatusBar: SystemBars['setStatusBar'] = look => {
  if (look.content) StatusBar.setBarStyle(look.content === 'light' ? 'light-content' : 'dark-content', true);
};

// Android draws the app edge to edge: the bar shows what lies behind the app's own view.
export const setNavigationBarColour: SystemBars['setNavigationBarColour'] = colour => {
  if (isAndroid) SystemUI.setBackgroundColorAsync(colour).catch(() => undefined);
};

export const setSystemBarsHidden: SystemBars['setSystemBarsHidden'] = hidden => {
  StatusBar.setHidden(hidden, 'fade');
  if (isAndroid) NavigationBar.setHidden(hidden);
};
