import type { DeviceRecord } from '@/core/records/device';
import { action } from '@/core/sagas/operation';
import type { VASensorListDevice, VATraceEntry } from '../types';

const prefix = 'WORKFLOW/VA/ADD_TRACE_HANDLER/';

export const VAAddTracetActions = {
  _getAddTraceList: action(
    `${prefix}SELECT_ADD_TRACE_PROGRESS`,
    (slug: string, cachedDeviceList: readonly DeviceRecord[]) => ({ slug, cachedDeviceList }),
  ),
  _getAddTraceListReady: action(
    `${prefix}SELECT_ADD_TRACE_SUCCESS`,
    (sensorList: readonly VASensorListDevice<VATraceEntry>[]) => ({ sensorList }),
  ),
  _getAddTraceListFailure: action(`${prefix}SELECT_ADD_TRACE_FAILURE`, (error?: unknown) => ({ error })),
  toggleTraceSensorsSelect: action(
    `${prefix}SELECT_TRACE`,
    (deviceID: number, sensors: readonly VATraceEntry[], isSelected: boolean) => ({ deviceID, sensors, isSelected }),
  ),
  searchSelectTraceList: action(`${prefix}SEARCH_ADD_TRACE_FROM_LIST`, (searchText: string) => ({ searchText })),
  _resetAddTraceList: action(`${prefix}RESET_ADD_TRACE_LIST`),
};
