import { Platform } from 'react-native';
import * as WebBrowser from 'expo-web-browser';
import type { InAppBrowser } from './browser.types';
import { readScreenColours } from './screenColours';

export type { AuthPageAnswer } from './browser.types';

export const openInAppWebBrowser: InAppBrowser['openInAppWebBrowser'] = async url => {
  const { toolbar, controls } = readScreenColours();
  await WebBrowser.openBrowserAsync(
    url,
    Platform.OS === 'ios' ? { dismissButtonStyle: 'close' } : { toolbarColor: toolbar, controlsColor: controls },
  );
};

export const authReturnAddress: InAppBrowser['authReturnAddress'] = appUrl => appUrl;

export const openAuthPage: InAppBrowser['openAuthPage'] = async (url, appUrl) => {
  const answer = await WebBrowser.openAuthSessionAsync(url, appUrl, { showInRecents: true, createTask: false, toolbarColor: readScreenColours().toolbar });
  if (answer.type === 'success') return { type: 'success', url: answer.url };
  return { type: answer.type === WebBrowser.WebBrowserResultType.CANCEL ? 'cancel' : 'dismiss' };
};

export const closeAuthPage: InAppBrowser['closeAuthPage'] = () => {
  if (Platform.OS === 'ios') WebBrowser.dismissAuthSession();
};
