// Sensors in name order with their nodes, carried from one edit to the next: working all of it out
// again for each message would be felt with 10,000 sensors.
import type { DeviceNode } from '../types';
import type { DeviceRecord } from '@/core/records/device';

interface DeviceOrder {
  /** Lower-cased names, by which the list is ordered. */
  keys: string[];
  devices: DeviceRecord[];
  /** One node a sensor; missing where a sensor has changed. */
  nodes: (DeviceNode | undefined)[];
  /** The groups that the nodes were made with. */
  groupIds?: ReadonlySet<string>;
}

const known = new WeakMap<readonly DeviceRecord[], DeviceOrder>();

const sortKey = (record: { name?: string }) => (record.name ?? '').toLowerCase();

interface Keyed<Entry> {
  key: string;
  entry: Entry;
}

const isBefore = <Entry extends { id: number }>(a: Keyed<Entry>, b: Keyed<Entry>) =>
  a.key === b.key ? a.entry.id < b.entry.id : a.key < b.key;

const keyedInOrder = <Entry extends { name?: string; id: number }>(entries: readonly Entry[]): Keyed<Entry>[] =>
  entries.map(entry => ({ key: sortKey(entry), entry })).sort((a, b) => (isBefore(a, b) ? -1 : 1));

export const inNameOrder = <Entry extends { name?: string; id: number }>(entries: readonly Entry[]): Entry[] =>
  keyedInOrder(entries).map(({ entry }) => entry);

export const orderOf = (devices: readonly DeviceRecord[]): DeviceOrder => {
  const kept = known.get(devices);
  if (kept) return kept;
  const sorted = keyedInOrder(devices);
  const order: DeviceOrder = {
    keys: sorted.map(({ key }) => key),
    devices: sorted.map(({ entry }) => entry),
    nodes: sorted.map(() => undefined),
  };
  known.set(devices, order);
  return order;
};

/** The changed records first, then the others. */
export const mergeDevices = (
  devices: readonly DeviceRecord[],
  changed: readonly DeviceRecord[],
): readonly DeviceRecord[] => {
  const byId = new Map(changed.map(device => [device.id, device]));
  const merged = [...byId.values()];
  for (const device of devices) if (!byId.has(device.id)) merged.push(device);
  const order = known.get(devices);
  if (order) known.set(merged, withReplaced(order, merged.slice(0, byId.size)) ?? withChanged(order, byId));
  return merged;
};

/** Where a sensor of this name and id stands, or -1. */
const placeOf = ({ keys, devices }: DeviceOrder, device: DeviceRecord): number => {
  const wanted = { key: sortKey(device), entry: device };
  let [from, to] = [0, keys.length];
  while (from < to) {
    const middle = (from + to) >> 1;
    if (isBefore({ key: keys[middle]!, entry: devices[middle]! }, wanted)) from = middle + 1;
    else to = middle;
  }
  return devices[from]?.id === device.id && keys[from] === wanted.key ? from : -1;
};

/** Most messages rename nothing: the order stays, and only what changed is put in its place. */
const withReplaced = (before: DeviceOrder, changed: readonly DeviceRecord[]): DeviceOrder | undefined => {
  const places = changed.map(device => placeOf(before, device));
  if (places.includes(-1)) return undefined;
  const after = { ...before, devices: before.devices.slice(), nodes: before.nodes.slice() };
  places.forEach((place, index) => {
    after.devices[place] = changed[index]!;
    after.nodes[place] = undefined;
  });
  return after;
};

const withChanged = (before: DeviceOrder, changed: ReadonlyMap<number, DeviceRecord>): DeviceOrder => {
  const arrivals = keyedInOrder([...changed.values()]);
  const after: DeviceOrder = { keys: [], devices: [], nodes: [], groupIds: before.groupIds };
  const place = (key: string, device: DeviceRecord, node?: DeviceNode) => {
    after.keys.push(key);
    after.devices.push(device);
    after.nodes.push(node);
  };
  const placeArrivalsBefore = (key: string, id: number) => {
    for (
      let first = arrivals[0];
      first && (first.key < key || (first.key === key && first.entry.id < id));
      first = arrivals[0]
    ) {
      place(first.key, first.entry);
      arrivals.shift();
    }
  };
  before.devices.forEach((device, index) => {
    if (changed.has(device.id)) return;
    const key = before.keys[index]!;
    placeArrivalsBefore(key, device.id);
    place(key, device, before.nodes[index]);
  });
  for (const { key, entry } of arrivals) place(key, entry);
  return after;
};
