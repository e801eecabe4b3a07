/*
 * Turns the phone's network reports into one of three states and redraws the caller when that
 * state changes.
 */
import { useEffect, useState } from 'react';
import { listenToReachability, type NetworkFacts } from '@/core/phone/reachability';

// "checking": not yet known.
export type InternetStatus = 'checking' | 'online' | 'offline';

export const statusOf = ({ isConnected, isInternetReachable }: NetworkFacts): InternetStatus => {
  // Comes first: not connected with reachability still null is "checking", not "offline".
  if (isConnected === null || isInternetReachable === null) return 'checking';
  return isConnected && isInternetReachable ? 'online' : 'offline';
};

export const useInternetStatus = (): InternetStatus => {
  const [status, setStatus] = useState<InternetStatus>('checking');
  useEffect(() => listenToReachability(facts => setStatus(statusOf(facts))), []);
  return status;
};
