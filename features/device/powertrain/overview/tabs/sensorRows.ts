import type { DeviceRecord } from '@/core/records/device';
import type { FetchStatus } from '@/core/reducer';

export interface BatteryRecord {
  device_id: number;
  batt_remaining?: number;
}

export type SensorRow = DeviceRecord & { batt_remaining_fetch_status: FetchStatus };

export const sensorsOf = (devices: readonly DeviceRecord[], deviceIds: readonly number[]): DeviceRecord[] => {
  const wanted = new Set(deviceIds.map(Number));
  return wanted.size === 0 ? [] : devices.filter(({ id }) => wanted.has(Number(id)));
};

/** What was read about a battery just now goes before what the sensor's record says. */
export const withBatteries = (
  sensors: readonly DeviceRecord[],
  status: FetchStatus,
  batteries: readonly BatteryRecord[] = [],
): SensorRow[] => {
  const byDevice = new Map(batteries.map(battery => [battery.device_id, battery]));
  return sensors.map(sensor => ({ ...sensor, ...byDevice.get(sensor.id), batt_remaining_fetch_status: status }));
};
