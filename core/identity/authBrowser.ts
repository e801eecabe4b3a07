// In a browser the hosted pages open in a window of their own. They can only return to a web address,
// so the redirect comes back to this app's page and is turned into the app's own link here.
import { openAuthSessionAsync } from 'expo-web-browser';
import { withTimeLimit } from '@/core/api/timeLimit';
import { SCHEME } from '@/core/config/constants';
import type { AuthBrowser } from './authBrowser.types';

const ownPages = (): string => `${window.location.origin}/`;

export const pageRedirect: AuthBrowser['pageRedirect'] = redirectUrl => redirectUrl.replace(SCHEME, ownPages());

/** A browser may block the window when the press was too long ago; the user can press again. */
const isBlocked = (error: unknown): boolean => (error as { code?: string }).code === 'ERR_WEB_BROWSER_BLOCKED';

const openWindow = (url: string, redirectUrl: string): Promise<{ type: string; url?: string }> =>
  openAuthSessionAsync(url, pageRedirect(redirectUrl)).catch((error: unknown) => {
    if (isBlocked(error)) return { type: 'blocked' };
    throw error;
  });

export const openAuthPage: AuthBrowser['openAuthPage'] = async (url, redirectUrl) => {
  const result = await openWindow(url, redirectUrl);
  if (result.url) return { kind: 'returned', url: result.url.replace(ownPages(), SCHEME) };
  return { kind: 'cancelled', isSure: true };
};

// A window opened without a press is blocked, and this page needs no answer from the user.
export const openSignOutPage: AuthBrowser['openSignOutPage'] = async url => {
  await withTimeLimit(signal => fetch(url, { mode: 'no-cors', credentials: 'include', signal }));
  return true;
};
