import { settings } from '@/core/config/settings';
import { listenToPhoneSocket } from './phoneSocket';
import type { NetworkFacts, Reachability } from './reachability.types';

export type { NetworkFacts } from './reachability.types';

// A short doubt closes the websockets and has all lists read again, so one slow answer must not count as "offline".
const probeTimeoutMs = 15_000;
const intervalMs = { reachable: 5_000, unreachable: 2_000 };

const listeners = new Set<(facts: NetworkFacts) => void>();
let facts: NetworkFacts = { isConnected: null, isInternetReachable: null };
let timer: ReturnType<typeof setTimeout> | undefined;
let failedInARow = 0;

const tell = (next: NetworkFacts): void => {
  if (next.isConnected === facts.isConnected && next.isInternetReachable === facts.isInternetReachable) return;
  facts = next;
  listeners.forEach(listener => listener(facts));
};

const ask = async (): Promise<'yes' | 'no' | 'doubt'> => {
  try {
    const answer = await fetch(settings.REACHABILITY_URL, {
      cache: 'no-store',
      signal: AbortSignal.timeout(probeTimeoutMs),
    });
    return answer.ok ? 'yes' : 'no';
  } catch {
    return 'doubt';
  }
};

const probe = async (): Promise<void> => {
  const answer = await ask();
  if (listeners.size === 0) return;
  failedInARow = answer === 'yes' ? 0 : failedInARow + 1;
  const isReachable = answer === 'yes';
  // A dropped request is believed when it happens twice; a plain "no" at once.
  if (isReachable || answer === 'no' || failedInARow > 1 || !navigator.onLine) {
    tell({ isConnected: navigator.onLine, isInternetReachable: isReachable });
  }
  plan(isReachable ? intervalMs.reachable : intervalMs.unreachable);
};

const plan = (delayMs: number): void => {
  clearTimeout(timer);
  timer = setTimeout(() => void probe(), delayMs);
};

const probeNow = (): void => plan(0);

let stopNews: (() => void) | undefined;

export const listenToReachability: Reachability['listenToReachability'] = listener => {
  listeners.add(listener);
  listener(facts);
  if (listeners.size === 1) {
    window.addEventListener('online', probeNow);
    window.addEventListener('offline', probeNow);
    stopNews = listenToPhoneSocket(frame => frame.kind === 'network' && probeNow());
    probeNow();
  }
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    window.removeEventListener('online', probeNow);
    window.removeEventListener('offline', probeNow);
    stopNews?.();
    clearTimeout(timer);
  };
};
