/*
 * Feeds the reachability probe with the browser's news: its online and offline events, and
 * "network" frames of the phone socket. Such news only starts a new probe; it isn't taken as the
 * answer.
 */
import { listenToPhoneSocket } from './phoneSocket';
import { probeReachability } from './reachabilityProbe';

export type { NetworkFacts } from './reachability.types';

export const listenToReachability = probeReachability({
  isCut: () => !navigator.onLine,
  listen: onChange => {
    window.addEventListener('online', onChange);
    window.addEventListener('offline', onChange);
    const stopNews = listenToPhoneSocket(frame => frame.kind === 'network' && onChange());
    return () => {
      window.removeEventListener('online', onChange);
      window.removeEventListener('offline', onChange);
      stopNews();
    };
  },
  pauseMs: { reachable: 5_000, unreachable: 2_000 },
});
