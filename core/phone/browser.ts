import type { AuthPageAnswer, InAppBrowser } from './browser.types';
import { recordPhoneCall } from './records';

export type { AuthPageAnswer } from './browser.types';

const returnKey = 'auth_return';
const closedCheckMs = 300;
const popupLook = 'popup,width=480,height=720';

// A hosted page can only send a pop-up back to this page's own address. Loaded there, the program
// hands the answer to the window that opened it and goes.
const handBackAnswer = (): void => {
  if (typeof window === 'undefined' || !window.opener || !window.location) return;
  if (!new URLSearchParams(window.location.search).has(returnKey)) return;
  (window.opener as Window).postMessage({ authPage: window.location.href }, window.location.origin);
  window.close();
};
handBackAnswer();

export const openInAppWebBrowser: InAppBrowser['openInAppWebBrowser'] = async url => {
  recordPhoneCall('browser', 'open', url);
  window.open(url, '_blank', 'noopener');
};

export const authReturnAddress: InAppBrowser['authReturnAddress'] = appUrl =>
  `${window.location.origin}/?${returnKey}=${encodeURIComponent(appUrl.replace(/^.*:\/\//, ''))}`;

/** The same answer under the app's own address, as a phone would get it. */
const underAppAddress = (answer: string, appUrl: string): string => {
  const query = new URL(answer).searchParams;
  query.delete(returnKey);
  return `${appUrl}?${query.toString()}`;
};

let popup: Window | null = null;

export const openAuthPage: InAppBrowser['openAuthPage'] = (url, appUrl) => {
  recordPhoneCall('browser', 'openAuthPage', appUrl);
  popup?.close();
  const opened = window.open(url, 'auth', popupLook);
  popup = opened;
  if (!opened) return Promise.reject(new Error('The browser blocked the sign-in window'));
  return new Promise<AuthPageAnswer>(resolve => {
    const end = (answer: AuthPageAnswer): void => {
      clearInterval(closed);
      window.removeEventListener('message', onMessage);
      if (popup === opened) popup = null;
      resolve(answer);
    };
    const onMessage = ({ source, origin, data }: MessageEvent<{ authPage?: string }>): void => {
      if (source !== opened || origin !== window.location.origin || typeof data.authPage !== 'string') return;
      end({ type: 'success', url: underAppAddress(data.authPage, appUrl) });
    };
    const closed = setInterval(() => opened.closed && end({ type: 'cancel' }), closedCheckMs);
    window.addEventListener('message', onMessage);
  });
};

export const closeAuthPage: InAppBrowser['closeAuthPage'] = () => popup?.close();
