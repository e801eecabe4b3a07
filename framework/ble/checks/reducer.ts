/*
 * Keeps the latest state of the radio and of the location. Both begin with the unknown values that
 * the sagas put back after a cancel action.
 */
import type { BleState } from '@/core/phone/bluetooth.types';
import { reducerOf } from '@/core/reducer';
import { BLELocationActions, LocationStateTypes } from './actions';

export const BLEManagerReducer = reducerOf<{ state: BleState }>({ state: 'Unknown' }, on => {
  on(BLELocationActions.updateBleState, (_, { state }) => ({ state }));
});

export const LocationManagerReducer = reducerOf<{ state: LocationStateTypes }>(
  { state: LocationStateTypes.LOCATION_STATE_UNKNOWN },
  on => {
    on(BLELocationActions.updateLocationState, (_, { state }) => ({ state }));
  },
);
