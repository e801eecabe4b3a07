// Which sensors are ticked, and which can't be ticked any more. Devices that don't change keep their identity,
// so that a tick in a list of thousands draws only what it touches.
import { deepEqual } from '@/core/utils/deep';
import { maxSensorNum } from '../constants';
import type { VASensorListDevice, VASensorListEntry } from '../types';
import { isSameId } from './deviceEntries';

type Devices = readonly VASensorListDevice[];
type Entries = readonly VASensorListEntry[];

const withMarks = (devices: Devices, markOf: (entry: VASensorListEntry) => boolean | null): Devices =>
  devices.map(device => {
    if (device.sensorList.every(entry => markOf(entry) === entry.isSelected)) return device;
    return { ...device, sensorList: device.sensorList.map(entry => ({ ...entry, isSelected: markOf(entry) })) };
  });

/** A full selection locks every other sensor. */
export const lockOrFree = (devices: Devices, selected: Entries): Devices => {
  const [from, to] = selected.length >= maxSensorNum ? [false, null] : [null, false];
  return withMarks(devices, ({ isSelected }) => (isSelected === from ? to : isSelected));
};

export const markAgain = (devices: Devices, selected: Entries): Devices => {
  const isChosen = (entry: VASensorListEntry) =>
    selected.some(({ deviceID, dpids }) => deviceID === entry.deviceID && deepEqual(dpids, entry.dpids));
  return withMarks(devices, entry => isChosen(entry) || entry.isSelected);
};

const isSameSensor = (a: VASensorListEntry, b: VASensorListEntry) => a.deviceID === b.deviceID && a.name === b.name;

export interface Selection {
  devices: Devices;
  selected: Entries;
}

const replaceDevice = (devices: Devices, place: number, device: VASensorListDevice): Devices => {
  const copy = [...devices];
  copy[place] = device;
  return copy;
};

export const toggleOfMany = (
  { devices, selected }: Selection,
  action: { deviceID: number; sensors: Entries; isSelected: boolean },
): Selection => {
  const place = devices.findIndex(({ deviceID }) => isSameId(deviceID, action.deviceID));
  const device = devices[place];
  if (!device) return { devices, selected };
  const marks = new Map<string, boolean>();
  let chosen = selected;
  for (const sensor of action.sensors) {
    const listed = device.sensorList.find(({ name }) => name === sensor.name);
    if (!listed) continue;
    chosen = chosen.filter(entry => !isSameSensor(entry, listed));
    const fits = action.isSelected && chosen.length < maxSensorNum;
    if (fits) chosen = [...chosen, sensor];
    marks.set(sensor.name, fits);
    if (chosen.length >= maxSensorNum) break;
  }
  const [marked = device] = withMarks([device], entry => marks.get(entry.name) ?? entry.isSelected);
  return { devices: lockOrFree(replaceDevice(devices, place, marked), chosen), selected: chosen };
};

/** Like radio buttons: whatever else was ticked no longer is. */
export const toggleOfOne = (
  originals: Devices,
  { deviceID, sensors, isSelected }: { deviceID: number; sensors: Entries; isSelected: boolean },
): Selection => ({
  devices: withMarks(originals, entry => (isSameId(entry.deviceID, deviceID) ? isSelected : entry.isSelected)),
  selected: [...sensors],
});

export const clearMarks = (devices: Devices): Devices => withMarks(devices, () => false);
