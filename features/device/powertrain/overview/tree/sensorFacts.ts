// What the rows of the tree tell of a group's sensors: counted for the rows in view only.
import type { DeviceRecord } from '@/core/records/device';
import type { DeviceGroupRecord } from '@/core/records/group';

/**
 * The total covers ids that match no known device too, so it can exceed the sum of the other
 * counts.
 */
export interface SensorFacts {
  total_device_count: number;
  total_provisioned_count: number;
  total_deprovisioned_count: number;
  total_never_provisioned_count: number;
  total_prov_failed_count: number;
  /** When each provisioned sensor was last heard of, in seconds. */
  last_connected_ts_ascending: readonly number[];
}

type CountName = Exclude<keyof SensorFacts, 'last_connected_ts_ascending'>;
type DeviceIndex = ReadonlyMap<number, Pick<DeviceRecord, 'provisioning_status' | 'last_connected_ts'>>;

/**
 * Partial on purpose: a state that isn't listed gives undefined, and such a sensor counts only in
 * the total.
 */
const countOfStatus: Partial<Record<string, CountName>> = {
  PROVISIONED: 'total_provisioned_count',
  'DE-PROVISIONED': 'total_deprovisioned_count',
  'NEVER-PROVISIONED': 'total_never_provisioned_count',
  'PROV-FAILED': 'total_prov_failed_count',
};

/**
 * Keys are made numbers here and again at the lookup; both sides must agree or no sensor is found.
 * Of two devices with one id, the later wins.
 */
export const indexDevices = (devices: readonly DeviceRecord[]): DeviceIndex => {
  const index = new Map<number, DeviceRecord>();
  for (const device of devices) index.set(Number(device.id), device);
  return index;
};

export const sensorFacts = (
  { device_ids: deviceIds }: Pick<DeviceGroupRecord, 'device_ids'>,
  index: DeviceIndex,
): SensorFacts => {
  // Nulls go before anything is counted: [1, 99, null] makes a total of 2.
  const ids = deviceIds?.filter(id => id !== null) ?? [];
  const counts: Record<CountName, number> = {
    total_device_count: ids.length,
    total_provisioned_count: 0,
    total_deprovisioned_count: 0,
    total_never_provisioned_count: 0,
    total_prov_failed_count: 0,
  };
  const lastContacts: number[] = [];
  for (const id of ids) {
    const device = index.get(Number(id));
    const count = countOfStatus[device?.provisioning_status ?? ''];
    if (count) counts[count] += 1;
    // A provisioned sensor without a time is counted but adds no time.
    if (count === 'total_provisioned_count' && device?.last_connected_ts) lastContacts.push(device.last_connected_ts);
  }
  // Needs the comparison: sorted as text, 100 would come before 20.
  return { ...counts, last_connected_ts_ascending: lastContacts.sort((one, other) => one - other) };
};
