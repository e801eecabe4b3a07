/*
 * Follows the loading of a sensor's settings and keeps the schema that came with the last success.
 * The messages about updates do not change this slice.
 */
import { reducerOf } from '@/core/reducer';
import { sensorSettingsActions as Actions } from './actions';

export enum SensorSettingsStatus {
  INIT,
  FETCHING,
  READY,
  ERROR,
}

interface SensorSettingsState {
  status: SensorSettingsStatus;
  datapointUUID?: string;
  moduleSchema: object | null;
  widgetSchema: object | null;
}

const initial: SensorSettingsState = { status: SensorSettingsStatus.INIT, moduleSchema: null, widgetSchema: null };

export const sensorSettingsReducer = reducerOf(initial, on => {
  on(Actions.fetchSensorSettings, state => ({ ...state, status: SensorSettingsStatus.FETCHING }));
  // The success payload is itself the schema, stored whole.
  on(Actions.sensorSettingsSuccess, (state, { payload }) => ({
    ...state,
    status: SensorSettingsStatus.READY,
    moduleSchema: payload,
  }));
  // An earlier schema stays, so check the status before relying on it.
  on(Actions.sensorSettingsFailure, state => ({ ...state, status: SensorSettingsStatus.ERROR }));
  on(Actions.sensorSettingsReset, () => initial);
});
