import { SCHEME } from '@/core/config/constants';
import type { Links } from './links.types';
import { listenToPhoneSocket } from './phoneSocket';
import { recordPhoneCall } from './records';

const handlers = new Set<(url: string) => void>();

// The page's own address is no link for the app: a link that should start the app is given in the query, as `?link=`.
export const readInitialLink: Links['readInitialLink'] = async () =>
  new URLSearchParams(window.location.search).get('link');

export const listenToLinks: Links['listenToLinks'] = handler => {
  handlers.add(handler);
  const stop = listenToPhoneSocket(frame => {
    if (frame.kind === 'link') handler(frame.url);
  });
  return () => {
    handlers.delete(handler);
    stop();
  };
};

export const canOpenLink: Links['canOpenLink'] = async () => true;

export const openLink: Links['openLink'] = async url => {
  // The app's own links come straight back to it. They may carry a one-time code, so they aren't recorded.
  if (url.startsWith(SCHEME)) handlers.forEach(handler => handler(url));
  else recordPhoneCall('links', 'open', url);
};
