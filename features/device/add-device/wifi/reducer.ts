import { reducerOf } from '@/core/reducer';
import { type SeenNetwork, WiFiSubmoduleActions as actions } from './actions';

interface WiFiSubmoduleState {
  status: 'INIT' | 'IN_PROCESS' | 'SUCCESS' | 'ERROR';
  /** Strongest first, as the sensor sends them. */
  ssidDataList?: readonly SeenNetwork[];
  /** Why there is no list, as the installer reads it. */
  error?: string;
}

const initial: WiFiSubmoduleState = { status: 'INIT' };

export const wifiSubmoduleReducer = reducerOf(initial, on => {
  on(actions.getSSIDList, () => ({ status: 'IN_PROCESS' }));
  on(actions.ssidListReceived, (_, { ssidList }) => ({ status: 'SUCCESS', ssidDataList: ssidList }));
  on(actions.getSSIDListError, (_, { error }) => ({ status: 'ERROR', error }));
  on(actions.resetWiFiSubmodule, () => initial);
});
