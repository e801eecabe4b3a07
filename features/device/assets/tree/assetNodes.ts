// Turns the service's records into the one flat list that all screens read: groups level by level, then sensors.
import type { AssetListNode, DeviceNode, GroupNode } from '../types';
import type { DeviceGroupRecord } from '@/core/records/group';
import type { DeviceRecord } from '@/core/records/device';
import { getFilteredDeviceGroupList } from './filteredView';
import { inNameOrder, orderOf } from './nameOrder';
import { deepestGroupLevel, lastIdOf, segmentsOf } from '@/core/records/groupPaths';

interface GroupNodes {
  nodes: GroupNode[];
  ids: ReadonlySet<string>;
}

// Most edits touch sensors only: their groups' nodes stay the same objects, so rows aren't drawn again.
const nodesOfGroups = new WeakMap<readonly DeviceGroupRecord[], GroupNodes>();

// Both kinds of nodes set their own fields before the spread of the record. After it, V8 would give each of 10,000
// nodes a hidden class of its own, and Object.assign would turn them into dictionaries: both make all later reading
// many times slower. The fields are set once more after the spread, in case the record has fields of the same names.

const buildGroupNodes = (groups: readonly DeviceGroupRecord[]): GroupNodes => {
  const levels: { group: DeviceGroupRecord; segments: string[] }[][] = [];
  for (const group of inNameOrder(groups)) {
    const segments = segmentsOf(group.fq_dg_path);
    (levels[segments.length] ??= []).push({ group, segments });
  }
  const nodes: GroupNode[] = [];
  const ids = new Set<string>();
  for (let level = 1; level <= deepestGroupLevel; level += 1) {
    for (const { group, segments } of levels[level] ?? []) {
      const id = segments[level - 1]!;
      const parent = segments[level - 2];
      const head_id = parent !== undefined && ids.has(parent) ? parent : -1;
      const node: GroupNode = { group_id: id, level, head_id, ...group, id, is_group: true };
      node.group_id = id;
      node.level = level;
      node.head_id = head_id;
      nodes.push(node);
    }
    for (const { segments } of levels[level] ?? []) ids.add(segments[level - 1]!);
  }
  return { nodes, ids };
};

const groupNodesOf = (groups: readonly DeviceGroupRecord[]): GroupNodes => {
  const kept = nodesOfGroups.get(groups);
  if (kept) return kept;
  const built = buildGroupNodes(groups);
  nodesOfGroups.set(groups, built);
  return built;
};

/** Sensors whose path is "" or "None" stand in no group. */
const holderOf = (path: string, groupIds: ReadonlySet<string>): string | -1 => {
  if (path === '' || path === 'None') return -1;
  const holder = lastIdOf(path);
  return groupIds.has(holder) ? holder : -1;
};

const deviceNode = (device: DeviceRecord, groupIds: ReadonlySet<string>, kept?: DeviceNode): DeviceNode => {
  const path = device.fq_dg_path ?? '';
  const head_id = holderOf(path, groupIds);
  if (kept?.head_id === head_id) return kept;
  const level = path === '' ? 1 : segmentsOf(path).length + 1;
  const node: DeviceNode = { level, head_id, ...device, is_group: false };
  node.level = level;
  node.head_id = head_id;
  return node;
};

const deviceNodesOf = (devices: readonly DeviceRecord[], groupIds: ReadonlySet<string>): DeviceNode[] => {
  const order = orderOf(devices);
  const { nodes } = order;
  const sameGroups = order.groupIds === groupIds;
  for (let index = 0; index < nodes.length; index += 1) {
    const kept = nodes[index];
    if (!kept || !sameGroups) nodes[index] = deviceNode(order.devices[index]!, groupIds, kept);
  }
  order.groupIds = groupIds;
  return nodes as DeviceNode[];
};

export const buildAssetList = (
  groups: readonly DeviceGroupRecord[],
  devices: readonly DeviceRecord[],
): AssetListNode[] => {
  const { nodes, ids } = groupNodesOf(groups);
  return (nodes as AssetListNode[]).concat(deviceNodesOf(devices, ids));
};

/** The whole list and what of it the device list shows for a path, a search and a selection to be moved. */
export const formDeviceGroups = (
  groups: readonly DeviceGroupRecord[],
  devices: readonly DeviceRecord[],
  currentPath: string,
  searchText: string,
  selection: readonly AssetListNode[],
): { allDeviceAndGroupList: AssetListNode[]; currentDeviceAndGroupList: AssetListNode[] } => {
  const allDeviceAndGroupList = buildAssetList(groups, devices);
  return {
    allDeviceAndGroupList,
    currentDeviceAndGroupList: getFilteredDeviceGroupList(allDeviceAndGroupList, currentPath, searchText, selection),
  };
};
