// What the system says of the network.
import { phone } from '../engine';
import { modules } from '../modules';
import { emit } from '../callables';
import { on, request } from '../wire';

interface State {
  isOnline: boolean;
  isTrusted: boolean;
}
const details = {
  isConnectionExpensive: false,
  ipAddress: '10.0.0.2',
  subnet: '255.255.255.0',
  strength: 90,
  ssid: 'Plant',
};
/** Android adds its own verdict on the internet, on which the library then relies; iOS tells none. */
const factsOf = ({ isOnline, isTrusted }: State) => ({
  ...(isOnline ? { type: 'wifi', isConnected: true, details } : { type: 'none', isConnected: false, details: null }),
  ...(phone.isAndroid && { isInternetReachable: isOnline && isTrusted, isWifiEnabled: isOnline }),
});
modules.RNCNetInfo = { getCurrentState: () => request<State>('network').then(factsOf) };
on('network', (state: State) => emit('netInfo.networkStatusDidChange', factsOf(state)));
