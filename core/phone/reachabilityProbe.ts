// Asks the cloud itself whether it can be reached. Systems have a verdict of their own, which is wrong in plants whose
// firewalls let the cloud through, but not what the system asks.
import { settings } from '@/core/config/settings';
import type { NetworkFacts, Reachability } from './reachability.types';

interface Connection {
  /** Surely without any network: then the first failure counts. */
  isCut: () => boolean;
  /** Tells when the network may have changed. */
  listen: (onChange: () => void) => () => void;
  pauseMs: { reachable: number; unreachable: number };
}

// A short doubt closes the websockets and has all lists read again, so one slow answer must not count as "offline".
const probeTimeoutMs = 15_000;
// Until anything is known the app shows nothing but its logo, and what can be done offline should not wait.
const firstTimeoutMs = 5000;

const ask = async (timeoutMs: number): Promise<'yes' | 'no' | 'doubt'> => {
  const ending = new AbortController();
  const timer = setTimeout(() => ending.abort(), timeoutMs);
  try {
    const { ok } = await fetch(settings.REACHABILITY_URL, { method: 'HEAD', cache: 'no-store', signal: ending.signal });
    return ok ? 'yes' : 'no';
  } catch {
    return 'doubt';
  } finally {
    clearTimeout(timer);
  }
};

export const probeReachability = ({ isCut, listen, pauseMs }: Connection): Reachability['listenToReachability'] => {
  const listeners = new Set<(facts: NetworkFacts) => void>();
  let facts: NetworkFacts = { isConnected: null, isInternetReachable: null };
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stopListening = (): void => undefined;
  let doubts = 0;
  let last = 0;

  const tell = (next: NetworkFacts): void => {
    if (next.isConnected === facts.isConnected && next.isInternetReachable === facts.isInternetReachable) return;
    facts = next;
    listeners.forEach(listener => listener(facts));
  };

  const probe = async (): Promise<void> => {
    const own = ++last;
    const isAnythingKnown = facts.isInternetReachable !== null;
    const answer = await ask(isAnythingKnown ? probeTimeoutMs : firstTimeoutMs);
    // One that began before the network changed says nothing of the new one.
    if (own !== last || listeners.size === 0) return;
    const isReachable = answer === 'yes';
    doubts = answer === 'doubt' ? doubts + 1 : 0;
    // A dropped request is believed when it happens twice; a plain "no" at once.
    if (isReachable) tell({ isConnected: true, isInternetReachable: true });
    else if (doubts !== 1 || !isAnythingKnown || isCut()) tell({ isConnected: !isCut(), isInternetReachable: false });
    plan(isReachable ? pauseMs.reachable : pauseMs.unreachable);
  };

  const plan = (delayMs: number): void => {
    clearTimeout(timer);
    timer = setTimeout(() => void probe(), delayMs);
  };

  return listener => {
    listeners.add(listener);
    listener(facts);
    if (listeners.size === 1) {
      stopListening = listen(() => plan(0));
      plan(0);
    }
    return () => {
      listeners.delete(listener);
      if (listeners.size > 0) return;
      stopListening();
      clearTimeout(timer);
    };
  };
};
