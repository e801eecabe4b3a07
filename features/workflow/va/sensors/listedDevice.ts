// A row of the sensor list finds its own device, so that a tick doesn't draw the list.
import type { RootState } from '@/core/store';
import { getVASensorListState } from '../selectors';
import type { VASensorListDevice } from '../types';
import { devicesNamed } from './deviceEntries';

type Devices = readonly VASensorListDevice[];

/** The last result of the search. Ticking sensors doesn't change it, so the list isn't drawn again. */
let last: { devices: Devices; searchText: string; found: Devices } | undefined;

export const getListedDevices = (state: RootState): Devices => {
  const { _originalVASensorList: devices, searchText } = getVASensorListState(state);
  if (last?.devices !== devices || last.searchText !== searchText) {
    last = { devices, searchText, found: devicesNamed(devices, searchText) };
  }
  return last.found;
};

const placesIn = new WeakMap<Devices, ReadonlyMap<number, number>>();

/** The device with its present marks: both lists have the same order. */
export const getDeviceWithMarks = (state: RootState, deviceID: number): VASensorListDevice | undefined => {
  const { _originalVASensorList: devices, fullVASensorList } = getVASensorListState(state);
  let places = placesIn.get(devices);
  if (!places) {
    places = new Map(devices.map((device, place) => [device.deviceID, place]));
    placesIn.set(devices, places);
  }
  return fullVASensorList[places.get(deviceID) ?? -1];
};
