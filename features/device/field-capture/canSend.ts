import { statusOf } from '@/components/hooks/useInternetStatus';
import { lastUser } from '@/core/identity/storedSession';
import { listenToReachability, type NetworkFacts } from '@/core/phone/reachability';

/** Online and signed in. What is saved as a session ends waits for the next one of its owner. */
export const canSend = async (): Promise<boolean> => {
  let stop: (() => void) | undefined;
  const facts = await new Promise<NetworkFacts>(resolve => (stop = listenToReachability(resolve)));
  stop?.();
  return statusOf(facts) === 'online' && lastUser() !== undefined;
};
