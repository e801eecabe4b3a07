/*
 * Defines the actions that load, reset, search and mark the sensor list. A load request is
 * answered by either the ready or the failure action, and the saga matches requests by the
 * creator's `type`.
 */
import type { DeviceRecord } from '@/core/records/device';
import { action } from '@/core/sagas/operation';
import type { VASensorListDevice, VASensorListEntry } from '../types';

/**
 * Keeps these types apart from those of other features in the shared store.
 */
const prefix = 'WORKFLOW/VA/SENSOR_LIST/';

/**
 * Both toggles carry this same payload, so only the action type tells a handler whether to extend
 * the selection or replace it.
 */
const selection = (deviceID: number, sensors: readonly VASensorListEntry[], isSelected: boolean) => ({
  deviceID,
  sensors,
  isSelected,
});

export const VASensorListActions = {
  _getSelectSensorList: action(
    `${prefix}GET_SELECT_SENSOR_LIST_PROGRESS`,
    (slug: string, cachedDeviceList: readonly DeviceRecord[]) => ({ slug, cachedDeviceList }),
  ),
  _getSelectSensorListReady: action(
    `${prefix}SELECT_SENSOR_LIST_SUCCESS`,
    (sensorList: readonly VASensorListDevice[]) => ({ sensorList }),
  ),
  _getSelectSensorListFailure: action(`${prefix}SELECT_SENSOR_LIST_FAILURE`, (error?: string) => ({ error })),
  _resetSelectSensorList: action(`${prefix}RESET_SELECT_SENSOR_LIST`),
  /** Adds to or takes from a selection over all devices. */
  toggleMultiSensorsSelect: action(`${prefix}SELECT_MULTI_SENSORS`, selection),
  /** Makes these sensors of one device the whole selection. */
  toggleSingleSensorsSelect: action(`${prefix}SELECT_SINGLE_SENSORS`, selection),
  clearSelectedSensor: action(`${prefix}CLEAR_SELECT_SENSORS`),
  searchSelectSensorList: action(`${prefix}SEARCH_SELECT_SENSOR_LIST`, (searchText: string) => ({ searchText })),
};
