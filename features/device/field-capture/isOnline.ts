/*
 * Takes the first report from the reachability listener, stops listening and answers whether it
 * means online, regardless of sign-in.
 */
import { statusOf } from '@/components/hooks/useInternetStatus';
import { listenToReachability, type NetworkFacts } from '@/core/phone/reachability';

export const isOnline = async (): Promise<boolean> => {
  let stop: (() => void) | undefined;
  const facts = await new Promise<NetworkFacts>(resolve => (stop = listenToReachability(resolve)));
  stop?.();
  return statusOf(facts) === 'online';
};
