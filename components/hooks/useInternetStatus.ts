import { useEffect, useState } from 'react';
import { listenToReachability } from '@/core/phone/reachability';

// "checking": not yet known.
export type InternetStatus = 'checking' | 'online' | 'offline';

type Facts = { isConnected: boolean | null; isInternetReachable: boolean | null };

export const statusOf = ({ isConnected, isInternetReachable }: Facts): InternetStatus => {
  if (isConnected === null || isInternetReachable === null) return 'checking';
  return isConnected && isInternetReachable ? 'online' : 'offline';
};

export const useInternetStatus = (): InternetStatus => {
  const [status, setStatus] = useState<InternetStatus>('checking');
  useEffect(() => listenToReachability(facts => setStatus(statusOf(facts))), []);
  return status;
};
