/*
 * Carries the readiness of a connected sensor into the store: one action holds one of four states
 * and, after a failed discovery, also its error.
 */
import { action } from '@/core/sagas/operation';

/** How far a connected sensor is from taking requests. */
export enum ServiceCharsDiscoveryState {
  INIT,
  GETTING_READY_RW,
  RW_READY,
  RW_DISCOVERY_ERROR,
}

export const setServiceAndCharsDiscoveryState = action(
  'UPDATE_SERVICE_CHAR_DISCOVERY_STATE',
  (state: ServiceCharsDiscoveryState, rwDiscoveryError?: unknown) => ({ state, rwDiscoveryError }),
);

export const UPDATE_SERVICE_CHAR_DISCOVERY_STATE = setServiceAndCharsDiscoveryState.type;
