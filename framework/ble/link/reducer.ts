/*
 * Keeps the last reported readiness. Each report replaces the whole state, so an error vanishes
 * with the next report that carries none.
 */
import { reducerOf } from '@/core/reducer';
import { ServiceCharsDiscoveryState, setServiceAndCharsDiscoveryState } from './actions';

interface RWHandlerState {
  state: ServiceCharsDiscoveryState;
  rwDiscoveryError?: unknown;
}

export const RWHandlerReducer = reducerOf<RWHandlerState>({ state: ServiceCharsDiscoveryState.INIT }, on => {
  on(setServiceAndCharsDiscoveryState, (_, { state, rwDiscoveryError }) => ({ state, rwDiscoveryError }));
});
