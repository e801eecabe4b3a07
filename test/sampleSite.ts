// A site of any size for tests and measurements: groups nested three deep, sensors spread over them.
import type { DeviceGroupRecord } from '@/core/records/group';
import type { DeviceRecord } from '@/core/records/device';

export const sampleGroup = (id: number, parentPath = '', more: Partial<DeviceGroupRecord> = {}): DeviceGroupRecord => ({
  id,
  name: `Group ${id}`,
  fq_dg_path: parentPath ? `${parentPath}.${id}` : String(id),
  device_ids: [],
  is_asset: false,
  is_powertrain: false,
  suborg_uuid: 'plant',
  ...more,
});

export const sampleDevice = (id: number, path = '', more: Partial<DeviceRecord> = {}): DeviceRecord => ({
  id,
  name: `Sensor ${id}`,
  fq_dg_path: path,
  provisioning_status: 'PROVISIONED',
  alert_level: 'ALERT_NONE',
  last_connected_ts: 1_790_000_000 + id,
  suborg_uuid: 'plant',
  network_details: { rssi: -60 },
  ...more,
});

export const sampleSite = (groupCount: number, deviceCount: number) => {
  const groups: DeviceGroupRecord[] = [];
  for (let index = 0; index < groupCount; index += 1) {
    const parent = index % 10 === 0 ? undefined : groups[index - (index % 10) + Math.floor((index % 10) / 4)];
    groups.push(sampleGroup(index + 1, parent?.fq_dg_path));
  }
  const devices = Array.from({ length: deviceCount }, (_, index) =>
    // Scattered names, so that the order of arrival is never the name order.
    sampleDevice(index + 1, groups[(index * 7) % groupCount]?.fq_dg_path, {
      name: `Pump ${(index * 7919) % deviceCount} bearing`,
    }),
  );
  return { groups, devices };
};
