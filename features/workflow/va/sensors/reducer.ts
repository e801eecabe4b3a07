/*
 * Holds the devices whose sensors can be ticked, along with the ticks, the search text and the
 * load status. Loading keeps a sorted copy without ticks beside the marked list, and each later
 * tick works out new devices and a new selection from one of the two. The search is then applied
 * again, so the visible list follows the marked one. The selection outlives a reload, because a
 * new list gets its marks from it.
 */
import { type FetchStatus, reducerOf } from '@/core/reducer';
import type { VASensorListDevice, VASensorListEntry } from '../types';
import { VASensorListActions } from './actions';
import { devicesNamed, getSortedVASensorList } from './deviceEntries';
import {
  clearMarks,
  lockIfFull,
  markAgain,
  prepareLocks,
  toggleOfMany,
  toggleOfOne,
  type Selection,
} from './selection';

export interface VASensorListState {
  status: FetchStatus;
  /** As built, without a tick. */
  _originalVASensorList: readonly VASensorListDevice[];
  fullVASensorList: readonly VASensorListDevice[];
  /** What the search leaves of the full list. */
  currentVASensorList: readonly VASensorListDevice[];
  /** In the order in which they were chosen. */
  selectedSensors: readonly VASensorListEntry[];
  searchText: string;
}

const initial: VASensorListState = {
  status: 'INIT',
  _originalVASensorList: [],
  fullVASensorList: [],
  currentVASensorList: [],
  selectedSensors: [],
  searchText: '',
};

/**
 * Has to run after each change of the full list or the search text, or the visible list would show
 * old marks.
 */
const getSearchAppliedState = (state: VASensorListState): VASensorListState => ({
  ...state,
  currentVASensorList: devicesNamed(state.fullVASensorList, state.searchText),
});

const select = (state: VASensorListState, { devices, selected }: Selection) =>
  getSearchAppliedState({ ...state, fullVASensorList: devices, selectedSensors: selected });

const getVASensorListSuccess = (state: VASensorListState, sensorList: readonly VASensorListDevice[]) => {
  const _originalVASensorList = getSortedVASensorList(sensorList);
  // Locked forms are remembered by object identity. Devices that get no mark below stay the same
  // objects, so the lock finds their prepared form.
  prepareLocks(_originalVASensorList);
  // Marks come before locks: a lock turns each unticked sensor to null, so the chosen ones must be
  // true by then.
  const devices = lockIfFull(markAgain(_originalVASensorList, state.selectedSensors), state.selectedSensors);
  return getSearchAppliedState({ ...state, status: 'SUCCESS', _originalVASensorList, fullVASensorList: devices });
};

export const vaSensorListReducer = reducerOf(initial, on => {
  // The old list and the selection stay in place while a new one loads.
  on(VASensorListActions._getSelectSensorList, state => ({ ...state, status: 'PROGRESS' }));
  on(VASensorListActions._getSelectSensorListReady, (state, { sensorList }) =>
    getVASensorListSuccess(state, sensorList),
  );
  on(VASensorListActions._getSelectSensorListFailure, state => ({ ...state, status: 'ERROR' }));
  on(VASensorListActions._resetSelectSensorList, () => initial);
  on(VASensorListActions.toggleMultiSensorsSelect, (state, action) =>
    select(state, toggleOfMany({ devices: state.fullVASensorList, selected: state.selectedSensors }, action)),
  );
  // Starts from the list without ticks, which drops earlier ticks and locks at once.
  on(VASensorListActions.toggleSingleSensorsSelect, (state, action) =>
    select(state, toggleOfOne(state._originalVASensorList, action)),
  );
  on(VASensorListActions.clearSelectedSensor, state =>
    select(state, { devices: clearMarks(state.fullVASensorList), selected: [] }),
  );
  on(VASensorListActions.searchSelectSensorList, (state, { searchText }) =>
    getSearchAppliedState({ ...state, searchText }),
  );
});
