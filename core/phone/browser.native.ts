/*
 * Opens the address in a browser inside the app. Android's bars take the colours of the screen,
 * read anew at each opening; iOS only gets its button set to "close".
 */
import { Platform } from 'react-native';
import * as WebBrowser from 'expo-web-browser';
import type { InAppBrowser } from './browser.types';
import { readScreenColours } from './screenColours';

export const openInAppWebBrowser: InAppBrowser['openInAppWebBrowser'] = async url => {
  const { toolbar, controls } = readScreenColours();
  await WebBrowser.openBrowserAsync(
    url,
    Platform.OS === 'ios' ? { dismissButtonStyle: 'close' } : { toolbarColor: toolbar, controlsColor: controls },
  );
};
