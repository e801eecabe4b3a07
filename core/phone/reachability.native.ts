import NetInfo from '@react-native-community/netinfo';
import { settings } from '@/core/config/settings';
import type { Reachability } from './reachability.types';

export type { NetworkFacts } from './reachability.types';

// A short doubt closes the websockets and has all lists read again, so the probe may take its time.
NetInfo.configure({
  reachabilityUrl: settings.REACHABILITY_URL,
  reachabilityTest: async response => response.ok,
  reachabilityRequestTimeout: 15_000,
  reachabilityLongTimeout: 60_000,
  reachabilityShortTimeout: 5_000,
  useNativeReachability: false,
});

export const listenToReachability: Reachability['listenToReachability'] = listener =>
  NetInfo.addEventListener(({ isConnected, isInternetReachable }) =>
    listener({ isConnected, isInternetReachable: isInternetReachable ?? null }),
  );
