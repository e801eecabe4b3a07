// Listens for the links that end a hosted sign-in, beside the app's own intake of links.
import { REDIRECT_ACCEPT_INVITE_URL, REDIRECT_SIGN_IN_URL } from '@/core/config/constants';
import { listenToLinks, readInitialLink } from '@/core/phone/links';
import { takeRedirect } from './hostedExchange';

const isRedirect = (url: string | null): url is string =>
  url !== null && [REDIRECT_SIGN_IN_URL, REDIRECT_ACCEPT_INVITE_URL].some(start => url.startsWith(`${start}?`));

let isListening = false;

/** The first configuration starts it; the app is configured anew after each log-out. */
export const listenToRedirects = (): void => {
  if (isListening) return;
  isListening = true;
  const take = (url: string | null): void => {
    if (isRedirect(url)) takeRedirect(url);
  };
  listenToLinks(take);
  readInitialLink().then(take, () => undefined);
};
