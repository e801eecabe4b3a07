/*
 * Checks the pure functions behind the tree on small sites, without drawing anything. Groups are
 * nested and pruned the way the app does it, then reduced to their ids so that a whole tree fits
 * in one expectation. The other checks cover the reuse of the group list, the counting of sensors,
 * the filters by level and the search for the first powertrain.
 */
import { buildAssetList, transformDeviceGroupToTreeNodes } from '@/features/device/assets/public';
import type { DeviceGroupRecord } from '@/core/records/group';
import { sampleDevice, sampleGroup } from '@/test/sampleSite';
import { groupsIn } from './buildTrees';
import { indexDevices, sensorFacts } from './sensorFacts';
import {
  countPowertrains,
  filterNodesByAlertLevel,
  findFirstPowertrain,
  getParentGroupNames,
  type PowertrainTreeNode,
  processTransformedDeviceTreeData,
} from './treeData';

const treeOf = (groups: readonly DeviceGroupRecord[]) =>
  processTransformedDeviceTreeData(
    transformDeviceGroupToTreeNodes(groups, {
      includeEmptyGroups: true,
      includeAllKeys: true,
    }) as PowertrainTreeNode[],
    () => null,
  );

/**
 * A node with children becomes a pair of its id and the list below it, a leaf just its id: ['1',
 * ['2', '5']] is group 1 over groups 2 and 5.
 */
const ids = (nodes: readonly PowertrainTreeNode[]): unknown[] =>
  nodes.map(({ id, children }) => (children ? [id, ids(children)] : id));

const machine = { is_powertrain: true, device_ids: [1] };
const group = { device_ids: [1] };

test('only groups that lead to sensors stay, and a powertrain ends its branch', () => {
  const groups = [
    sampleGroup(1, '', group),
    sampleGroup(2, '1', machine),
    sampleGroup(3, '1.2', { ...group, is_asset: true }),
    sampleGroup(4, '1', { ...group, ext_datasource: 'historian' }),
    sampleGroup(5, '1', { ...group, ext_datasource: [] }),
    sampleGroup(6, '', { device_ids: [null] }),
    sampleGroup(7, '6', machine),
    sampleGroup(8, '', { ...group, ext_datasource: 'historian' }),
    sampleGroup(9, '', { device_ids: undefined }),
  ];
  // Group 3 is an asset, so powertrain 2 becomes a leaf. Group 4 goes for its data source, while
  // the empty list of group 5 counts as none. Group 6 holds only a null and takes powertrain 7
  // with it, though that one has a sensor. Group 8 stays because the data source isn't looked at
  // on the top level, and group 9 has no ids at all.
  expect(ids(treeOf(groups))).toEqual([['1', ['2', '5']], '8']);
});

test('the groups stay the same list until one of them changes', () => {
  const groups = [sampleGroup(1, ''), sampleGroup(2, '1')];
  const before = groupsIn(buildAssetList(groups, []), []);
  expect(before.map(({ id }) => id)).toEqual(['1', '2']);
  // A sensor has joined the assets, yet the very same array must come back: the trees are built
  // again whenever its identity changes.
  expect(groupsIn(buildAssetList(groups, [sampleDevice(5, '1')]), before)).toBe(before);
  // One group fewer, one replaced at equal length, and none left. The second is caught only by
  // comparing the groups one by one.
  for (const changed of [groups.slice(0, 1), [groups[0]!, { ...groups[1]!, name: 'Mill' }], []]) {
    expect(groupsIn(buildAssetList(changed, []), before)).toHaveLength(changed.length);
    expect(groupsIn(buildAssetList(changed, []), before)).not.toBe(before);
  }
});

test('a group counts its sensors by their state and knows when they were last heard of', () => {
  const devices = [
    sampleDevice(1, '', { last_connected_ts: 300 }),
    sampleDevice(2, '', { last_connected_ts: 20 }),
    sampleDevice(3, '', { last_connected_ts: null }),
    sampleDevice(4, '', { provisioning_status: 'DE-PROVISIONED' }),
    sampleDevice(5, '', { provisioning_status: 'NEVER-PROVISIONED' }),
    sampleDevice(6, '', { provisioning_status: 'PROV-FAILED' }),
    sampleDevice(7, '', { provisioning_status: 'PROV-INITIATED' }),
  ];
  // Nine entries make a total of 8, as the null is dropped. Sensor 7 and the unknown 99 count only
  // there, which leaves 6 for the four states. Sensor 3 is provisioned but was never heard of,
  // hence three provisioned and two times.
  const facts = sensorFacts({ device_ids: [1, 2, 3, 4, 5, 6, 7, 99, null] }, indexDevices(devices));
  expect(facts).toEqual({
    total_device_count: 8,
    total_provisioned_count: 3,
    total_deprovisioned_count: 1,
    total_never_provisioned_count: 1,
    total_prov_failed_count: 1,
    last_connected_ts_ascending: [20, 300],
  });
});

test('a filter keeps what has the level, the way to it, and all that lies below where nothing else has it', () => {
  const tree = treeOf([
    sampleGroup(1, '', { ...group, alert_level: 'ALERT_FATAL' }),
    sampleGroup(2, '1', { ...machine, alert_level: 'ALERT_ERROR' }),
    sampleGroup(3, '1', { ...machine, alert_level: 'ALERT_NONE' }),
    sampleGroup(4, '', { ...machine, alert_level: 'ALERT_NONE' }),
  ]);
  const kept = (level: 'ALERT_FATAL' | 'ALERT_ERROR' | 'ALERT_NONE' | 'ALERT_LOW') => {
    const nodes = filterNodesByAlertLevel(tree, level);
    return [ids(nodes), countPowertrains(nodes)];
  };
  // Nothing below group 1 is fatal, so it is kept whole, with two powertrains of other levels.
  expect(kept('ALERT_FATAL')).toEqual([[['1', ['2', '3']]], 2]);
  // Here group 1 stays only as the way to powertrain 2, and its other child is gone.
  expect(kept('ALERT_ERROR')).toEqual([[['1', ['2']]], 1]);
  expect(kept('ALERT_NONE')).toEqual([[['1', ['3']], '4'], 2]);
  expect(kept('ALERT_LOW')).toEqual([[], 0]);
});

test('the first powertrain is the first on the way down, and its names lead there', () => {
  const tree = treeOf([
    sampleGroup(1, '', group),
    sampleGroup(2, '1', group),
    sampleGroup(3, '1.2', machine),
    sampleGroup(4, '', machine),
  ]);
  // The search goes down the first branch before it looks at the next top group, so the deeper 3
  // comes before 4.
  expect(findFirstPowertrain(tree)?.id).toBe('3');
  expect(getParentGroupNames(tree, '3')).toEqual(['Group 1', 'Group 2', 'Group 3']);
  expect(getParentGroupNames(tree, '9')).toEqual([]);
  // Sensors alone don't make a powertrain.
  expect(findFirstPowertrain(treeOf([sampleGroup(1, '', group)]))).toBeNull();
});
