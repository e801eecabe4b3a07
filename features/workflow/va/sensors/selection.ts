// Which sensors are ticked, and which can't be ticked any more. Devices that don't change keep their identity,
// so that a tick in a list of thousands draws only what it touches.
import { deepEqual } from '@/core/utils/deep';
import { maxSensorNum } from '../constants';
import type { VASensorListDevice, VASensorListEntry } from '../types';
import { isSameId } from './deviceEntries';

type Devices = readonly VASensorListDevice[];
type Entries = readonly VASensorListEntry[];
type Mark = VASensorListEntry['isSelected'];

const withMarks = (device: VASensorListDevice, markOf: (entry: VASensorListEntry) => Mark): VASensorListDevice => {
  const sensorList = device.sensorList.map(entry => {
    const isSelected = markOf(entry);
    return isSelected === entry.isSelected ? entry : { ...entry, isSelected };
  });
  return sensorList.every((entry, place) => entry === device.sensorList[place]) ? device : { ...device, sensorList };
};

const isFull = (selected: Entries) => selected.length >= maxSensorNum;

const lock = (device: VASensorListDevice) =>
  withMarks(device, ({ isSelected }) => (isSelected === false ? null : isSelected));
const free = (device: VASensorListDevice) =>
  withMarks(device, ({ isSelected }) => (isSelected === null ? false : isSelected));

/**
 * Remembers for each device the same one with its free sensors locked, and the other way round: when the selection
 * becomes full, all devices change at once.
 */
const otherForms = new WeakMap<VASensorListDevice, VASensorListDevice>();

const otherForm = (device: VASensorListDevice, change: typeof lock): VASensorListDevice => {
  const known = otherForms.get(device);
  if (known) return known;
  const changed = change(device);
  if (changed === device) return device;
  otherForms.set(device, changed);
  otherForms.set(changed, device);
  return changed;
};

/** Made while the list loads, so that nobody waits for it at a tick. */
export const prepareLocks = (devices: Devices): void => {
  for (const device of devices) otherForm(device, lock);
};

/** Locks all sensors that aren't selected when the selection is full. Expects devices without locks. */
export const lockIfFull = (devices: Devices, selected: Entries): Devices =>
  isFull(selected) ? devices.map(device => otherForm(device, lock)) : devices;

export const markAgain = (devices: Devices, selected: Entries): Devices => {
  const isChosen = (entry: VASensorListEntry) =>
    selected.some(({ deviceID, dpids }) => deviceID === entry.deviceID && deepEqual(dpids, entry.dpids));
  return devices.map(device => withMarks(device, entry => isChosen(entry) || entry.isSelected));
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
    const fits = action.isSelected && !isFull(chosen);
    if (fits) chosen = [...chosen, sensor];
    marks.set(sensor.name, fits);
    if (isFull(chosen)) break;
  }
  const change = isFull(chosen) ? lock : free;
  const marked = change(withMarks(device, entry => marks.get(entry.name) ?? entry.isSelected));
  const others = isFull(chosen) === isFull(selected) ? devices : devices.map(other => otherForm(other, change));
  return { devices: replaceDevice(others, place, marked), selected: chosen };
};

/** Like radio buttons: whatever else was ticked no longer is. */
export const toggleOfOne = (
  originals: Devices,
  { deviceID, sensors, isSelected }: { deviceID: number; sensors: Entries; isSelected: boolean },
): Selection => ({
  devices: originals.map(device =>
    isSameId(device.deviceID, deviceID) ? withMarks(device, () => isSelected) : device,
  ),
  selected: [...sensors],
});

export const clearMarks = (devices: Devices): Devices => devices.map(device => withMarks(device, () => false));
