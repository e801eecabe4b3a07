import { Platform } from 'react-native';
import { dismissAuthSession, openAuthSessionAsync } from 'expo-web-browser';
import { readScreenColours } from '@/core/phone/screenColours';
import type { AuthBrowser } from './authBrowser.types';

const isIOS = Platform.OS === 'ios';

export const pageRedirect: AuthBrowser['pageRedirect'] = redirectUrl => redirectUrl;

export const openAuthPage: AuthBrowser['openAuthPage'] = async (url, redirectUrl) => {
  // iOS shows one such page at a time and refuses the next while one is open.
  if (isIOS) dismissAuthSession();
  const toolbarColor = readScreenColours().toolbar;
  const result = await openAuthSessionAsync(url, redirectUrl, { showInRecents: true, toolbarColor, createTask: false });
  if (result.type === 'success') return isIOS ? { kind: 'returned', url: result.url } : { kind: 'delivered' };
  if (result.type === 'cancel') return { kind: 'cancelled', isSure: true };
  if (!isIOS && result.type === 'dismiss') return { kind: 'cancelled', isSure: false };
  return { kind: 'other' };
};

export const openSignOutPage: AuthBrowser['openSignOutPage'] = async (url, redirectUrl) => {
  const outcome = await openAuthPage(url, redirectUrl);
  return outcome.kind !== 'cancelled' || !outcome.isSure;
};
