import { type FetchStatus, reducerOf } from '@/core/reducer';
import { maxAddTraceNum } from '../constants';
import { devicesNamed, getSortedVASensorList } from '../sensors/deviceEntries';
import type { VASensorListDevice, VATraceEntry } from '../types';
import { VAAddTracetActions } from './actions';

type TraceDevices = readonly VASensorListDevice<VATraceEntry>[];

export interface VAAddTraceListState {
  status: FetchStatus;
  fullVAAddTraceList: TraceDevices;
  currentVAAddTraceList: TraceDevices;
  /** In the order in which they were picked. */
  _selectedAddTrace: readonly VATraceEntry[];
  searchText: string;
}

const initial: VAAddTraceListState = {
  status: 'INIT',
  fullVAAddTraceList: [],
  currentVAAddTraceList: [],
  _selectedAddTrace: [],
  searchText: '',
};

const searched = (state: VAAddTraceListState): VAAddTraceListState => ({
  ...state,
  currentVAAddTraceList: devicesNamed(state.fullVAAddTraceList, state.searchText),
});

const handleSelectTrace = (
  selected: readonly VATraceEntry[],
  { deviceID, sensors, isSelected }: ReturnType<typeof VAAddTracetActions.toggleTraceSensorsSelect>,
): readonly VATraceEntry[] => {
  let picked = [...selected];
  for (const trace of sensors) {
    if (isSelected && picked.length < maxAddTraceNum) picked.push(trace);
    else picked = picked.filter(entry => entry.deviceID !== deviceID || entry.name !== trace.name);
    if (picked.length >= maxAddTraceNum) break;
  }
  return picked;
};

export const vaAddTraceListReducer = reducerOf(initial, on => {
  on(VAAddTracetActions._getAddTraceList, state => ({ ...state, status: 'PROGRESS' }));
  on(VAAddTracetActions._getAddTraceListReady, (state, { sensorList }) =>
    searched({ ...state, status: 'SUCCESS', fullVAAddTraceList: getSortedVASensorList(sensorList) }),
  );
  on(VAAddTracetActions._getAddTraceListFailure, state => ({ ...state, status: 'ERROR' }));
  on(VAAddTracetActions.toggleTraceSensorsSelect, (state, action) =>
    searched({ ...state, _selectedAddTrace: handleSelectTrace(state._selectedAddTrace, action) }),
  );
  on(VAAddTracetActions.searchSelectTraceList, (state, { searchText }) => searched({ ...state, searchText }));
  on(VAAddTracetActions._resetAddTraceList, () => initial);
});
