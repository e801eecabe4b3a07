// What one message about a sensor costs the powertrains' tree: 1,000 groups, 10,000 sensors.
import type { DeviceRecord } from '@/core/records/device';
import { isWithinPath } from '@/core/records/groupPaths';
import { buildAssetList } from '@/features/device/assets/tree/assetNodes';
import { mergeDevices } from '@/features/device/assets/tree/nameOrder';
import { buildTrees, groupsIn } from '@/features/device/powertrain/overview/tree/buildTrees';
import { indexDevices } from '@/features/device/powertrain/overview/tree/sensorFacts';
import { sampleSite } from '@/test/sampleSite';
import { median } from './lib/median';

const { groups, devices } = sampleSite(1000, 10_000);
const filled = groups.map(group => ({
  ...group,
  alert_level: group.id % 7 ? ('ALERT_NONE' as const) : ('ALERT_FATAL' as const),
  is_powertrain: group.id % 10 === 0,
  device_ids: devices.filter(device => isWithinPath(device.fq_dg_path, group.fq_dg_path)).map(({ id }) => id),
}));
let known: readonly DeviceRecord[] = devices;
let groupNodes = groupsIn(buildAssetList(filled, known), []);

const times = Array.from({ length: 101 }, (_, run) => {
  known = mergeDevices(known, [{ ...known[run * 97]!, last_connected_ts: run }]);
  const assets = buildAssetList(filled, known);
  const start = performance.now();
  const groupsNow = groupsIn(assets, groupNodes);
  if (groupsNow !== groupNodes) buildTrees(groupsNow, () => null);
  groupNodes = groupsNow;
  indexDevices(known);
  return performance.now() - start;
});
console.log(`the trees after a message: ${median(times.slice(20)).toFixed(2)} ms (goal: under 5)`);
