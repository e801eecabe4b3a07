// The cloud lists an event once for each group of datapoints that recorded it.
import type { DeviceEventsAnswer } from '../requests/deviceEvents';
import type { VADeviceEvent } from '../types';

const union = (a: readonly number[], b: readonly number[]) => [...new Set([...a, ...b])];

/** A known event of a known device adds its datapoints to the first entry of that device. */
export const getUniqueDeviceIdEvents = ({ events }: DeviceEventsAnswer): VADeviceEvent[] => {
  const merged: VADeviceEvent[] = [];
  const firstOfDevice = new Map<string, number>();
  const knownEvents = new Set<string>();
  for (const { event_id, dpids, device_id, ts } of events) {
    const first = firstOfDevice.get(String(device_id));
    const entry = first === undefined ? undefined : merged[first];
    if (first !== undefined && entry && knownEvents.has(String(event_id))) {
      merged[first] = { ...entry, dpids: union(entry.dpids, dpids) };
      continue;
    }
    if (first === undefined) firstOfDevice.set(String(device_id), merged.length);
    knownEvents.add(String(event_id));
    merged.push({ event_id, dpids, device_id, ts });
  }
  return merged;
};

/** Gives every event of a device the datapoints of all its events. */
export const getConsolidateDpidsInDeviceIDEvents = (events: readonly VADeviceEvent[]): VADeviceEvent[] => {
  const dpidsOf = new Map<number, Set<number>>();
  for (const { device_id, dpids } of events) {
    const known = dpidsOf.get(device_id) ?? new Set();
    for (const dpid of dpids) known.add(dpid);
    dpidsOf.set(device_id, known);
  }
  return events.map(event => ({ ...event, dpids: [...(dpidsOf.get(event.device_id) ?? [])] }));
};
