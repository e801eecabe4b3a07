/*
 * Creates the messages for reading a sensor's settings and for changing the configuration of one
 * of its modules. Each of the two has its own request, success and failure; only the reading has a
 * reset.
 */
import { action } from '@/core/sagas/operation';

// The two beginnings differ, as in the messages of other parts of the system.
const fetchBase = 'FEATURE/DEVICE/DEVICE_DATA/SENSOR_SETTINGS';
/**
 * Serves as the request's own type, with `/SUCCESS` and `/FAILURE` added for the outcomes.
 */
const updateBase = 'FEATURES/DEVICE/DEVICE_DATA/SENSOR_SETTINGS/UPDATE';

/**
 * `updateSensorConfig` takes its values by position and gathers them in `payload`, so the order of
 * arguments matters to callers. Failures carry `error`, not `payload`.
 */
export const sensorSettingsActions = {
  fetchSensorSettings: action(`${fetchBase}/FETCH`, (payload: unknown) => ({ payload })),
  sensorSettingsSuccess: action(`${fetchBase}/SUCCESS`, (payload: object) => ({ payload })),
  sensorSettingsFailure: action(`${fetchBase}/FAILURE`, (error: unknown) => ({ error })),
  sensorSettingsReset: action(`${fetchBase}/RESET`),
  updateSensorConfig: action(
    updateBase,
    (slug: string = '', deviceId?: number | string, sensorModuleUUID?: string, sensorModule?: object) => ({
      payload: { slug, deviceId, sensorModuleUUID, sensorModule },
    }),
  ),
  updateSensorConfigSuccess: action(`${updateBase}/SUCCESS`, (payload: unknown) => ({ payload })),
  updateSensorConfigFailure: action(`${updateBase}/FAILURE`, (error: unknown) => ({ error })),
};

/**
 * Follows the creators, so the differing beginnings need no second copy here.
 */
export const SENSOR_SETTINGS_ACTIONS = {
  SENSOR_SETTINGS_FETCH: sensorSettingsActions.fetchSensorSettings.type,
  SENSOR_SETTINGS_SUCCESS: sensorSettingsActions.sensorSettingsSuccess.type,
  SENSOR_SETTINGS_FAILURE: sensorSettingsActions.sensorSettingsFailure.type,
  SENSOR_SETTINGS_RESET: sensorSettingsActions.sensorSettingsReset.type,
  UPDATE_SENSOR_CONFIG: sensorSettingsActions.updateSensorConfig.type,
  UPDATE_SENSOR_CONFIG_SUCCESS: sensorSettingsActions.updateSensorConfigSuccess.type,
  UPDATE_SENSOR_CONFIG_FAILURE: sensorSettingsActions.updateSensorConfigFailure.type,
} as const;
