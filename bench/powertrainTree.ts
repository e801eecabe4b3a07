// What one message about a sensor costs the powertrains' tree: 1,000 groups, 10,000 sensors.
import { isWithinPath } from '@/core/records/groupPaths';
import { buildAssetList } from '@/features/device/assets/tree/assetNodes';
import { buildTrees } from '@/features/device/powertrain/overview/tree/buildTrees';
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
const assets = buildAssetList(filled, devices);

const times = Array.from({ length: 101 }, () => {
  const start = performance.now();
  buildTrees(assets, () => null);
  indexDevices(devices);
  return performance.now() - start;
});
console.log(`the trees after a message: ${median(times.slice(20)).toFixed(2)} ms (goal: under 5)`);
