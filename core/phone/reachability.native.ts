import NetInfo, { NetInfoStateType } from '@react-native-community/netinfo';
import { probeReachability } from './reachabilityProbe';

export type { NetworkFacts } from './reachability.types';

// Of the library only the news that the network has changed is wanted: on Android it passes on the system's verdict,
// whatever else it was told.
NetInfo.configure({ reachabilityShouldRun: () => false });

let type: NetInfoStateType = NetInfoStateType.unknown;

export const listenToReachability = probeReachability({
  isCut: () => type === NetInfoStateType.none,
  listen: onChange =>
    NetInfo.addEventListener(network => {
      type = network.type;
      onChange();
    }),
  // Phones run on batteries, and tell when the network goes.
  pauseMs: { reachable: 60_000, unreachable: 5_000 },
});
