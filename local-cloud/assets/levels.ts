// What groups tell of the sensors below them: the worst alert level of any, and when one was last heard of.
import type { AlertLevel, Device, Group } from './records';

const order: AlertLevel[] = ['ALERT_NONE', 'ALERT_WARNING', 'ALERT_ERROR', 'ALERT_FATAL'];
export const worse = (a: AlertLevel, b: AlertLevel): AlertLevel => (order.indexOf(a) >= order.indexOf(b) ? a : b);

export type Levels = Pick<Device, 'alert_level' | 'asset_alert_level' | 'sensor_alert_level' | 'last_connected_ts'>;
const quiet: Levels = {
  alert_level: 'ALERT_NONE',
  asset_alert_level: 'ALERT_NONE',
  sensor_alert_level: 'ALERT_NONE',
  last_connected_ts: null,
};

type GroupContents = { levels: Levels; deviceIds: number[] };

/** One walk over the sensors gives every group its levels and the sensors in it, at any depth. */
export function contentsByGroup(groups: Iterable<Group>, devices: Iterable<Device>): Map<number, GroupContents> {
  const contents = new Map<number, GroupContents>();
  for (const { id } of groups) contents.set(id, { levels: { ...quiet }, deviceIds: [] });
  for (const device of devices) {
    if (device.fq_dg_path === '') continue;
    const path = device.fq_dg_path.split('.').map(Number);
    for (const id of path) {
      const group = contents.get(id);
      if (!group) continue;
      group.deviceIds.push(device.id);
      if (device.last_connected_ts)
        group.levels.last_connected_ts = Math.max(group.levels.last_connected_ts ?? 0, device.last_connected_ts);
    }
    for (const id of device.alert_level === 'ALERT_NONE' ? [] : path) {
      const levels = contents.get(id)?.levels;
      if (!levels) continue;
      levels.alert_level = worse(levels.alert_level, device.alert_level);
      levels.asset_alert_level = worse(levels.asset_alert_level, device.asset_alert_level);
      levels.sensor_alert_level = worse(levels.sensor_alert_level, device.sensor_alert_level);
    }
  }
  return contents;
}
