// Changes that arrive for single sensors and groups, by message, push or level answer.
import type { DevicePatch, GroupPatch } from '../actions';
import { mergeDevices } from '../tree/nameOrder';
import type { DeviceGroupRecord } from '@/core/records/group';
import type { DeviceRecord } from '@/core/records/device';
import type { AssetListNode, MergedAssetListState } from '../types';
import { rebuildFrom, refilter } from './rebuild';
import { pathAfterDeletions, pathAfterMoves } from './standing';

/**
 * The merged list goes through rebuildFrom rather than straight into `cachedList`, so that what is
 * derived from it follows.
 */
export const addDevices = (state: MergedAssetListState, devices: readonly DeviceRecord[]): MergedAssetListState =>
  rebuildFrom(state, mergeDevices(state.deviceList.cachedList, devices));

/**
 * Changes known sensors only; a patch for an unknown id is dropped. If nothing matches, the same
 * state object comes back and no rebuild is done.
 */
export const updateDevices = (state: MergedAssetListState, patches: readonly DevicePatch[]): MergedAssetListState => {
  // Two patches for one sensor may come together: the later one wins field by field.
  const byId = new Map<number, DevicePatch>();
  // Ids may come as text or number: patches for "7" and 7 both land under key 7 and are merged.
  for (const patch of patches) byId.set(Number(patch.id), { ...byId.get(Number(patch.id)), ...patch });
  const updated: DeviceRecord[] = [];
  for (const device of state.deviceList.cachedList) {
    const patch = byId.get(device.id);
    // The id is set last, since the patch may carry it as text and would otherwise replace the
    // numeric one.
    if (patch) updated.push({ ...device, ...patch, id: device.id });
  }
  return updated.length === 0 ? state : addDevices(state, updated);
};

/** A deleted asset is no longer selected either. */
const withoutNodes = (state: MergedAssetListState, stays: (node: AssetListNode) => boolean): MergedAssetListState => {
  const selectedDeviceGroup = state.selectedDeviceGroup.filter(stays);
  const left = {
    ...state,
    selectedDeviceGroup,
    mergedDeviceAndGroupList: state.mergedDeviceAndGroupList.filter(stays),
    currentMergedDeviceAndGroupList: state.currentMergedDeviceAndGroupList.filter(stays),
  };
  // The node lists were filtered directly, so refilter is needed only if the selection shrank.
  return selectedDeviceGroup.length === state.selectedDeviceGroup.length ? left : refilter(left);
};

export const deleteDevices = (state: MergedAssetListState, ids: ReadonlySet<string>): MergedAssetListState => {
  if (ids.size === 0) return state;
  // Groups stay whatever their id, as a group and a sensor may share a number: deleting sensor
  // "12" must not take group 12 along.
  const stays = (entry: { id: number | string; is_group?: boolean }) => entry.is_group || !ids.has(String(entry.id));
  const deviceList = { ...state.deviceList, cachedList: state.deviceList.cachedList.filter(stays) };
  return withoutNodes({ ...state, deviceList }, stays);
};

/** Known sensors of a level that was read again without them: they were deleted, or moved, unheard. */
export const withoutGone = (
  state: MergedAssetListState,
  level: readonly DeviceRecord[],
  path: string | undefined,
): MergedAssetListState => {
  // Only sensors directly at `path` are judged. With 1 and 2 cached in "a" and 3 in "a/b", a
  // reading of "a" that brings only 1 removes 2 and leaves 3.
  const found = new Set(level.map(({ id }) => id));
  const isGone = ({ id, fq_dg_path }: DeviceRecord) => fq_dg_path === path && !found.has(id);
  return deleteDevices(state, new Set(state.deviceList.cachedList.filter(isGone).map(({ id }) => String(id))));
};

const withGroups = (state: MergedAssetListState, list: readonly DeviceGroupRecord[]): MergedAssetListState =>
  rebuildFrom({ ...state, groupList: { ...state.groupList, list } }, state.deviceList.cachedList);

/**
 * A given group replaces the known one with the same id as a whole, not field by field, and moves
 * to the front of the list.
 */
export const addGroups = (state: MergedAssetListState, groups: readonly DeviceGroupRecord[]): MergedAssetListState => {
  const given = new Set(groups.map(({ id }) => id));
  return withGroups(state, [...groups, ...state.groupList.list.filter(({ id }) => !given.has(id))]);
};

/** What messages change of a group. Some tell only a part of it. */
const changing = [
  'fq_dg_path',
  'name',
  'device_ids',
  'alert_level',
  'asset_alert_level',
  'sensor_alert_level',
] as const;

/**
 * Unknown groups are ignored. Of two patches for one group the later counts alone, since the map
 * keeps one entry per id.
 */
export const updateGroups = (state: MergedAssetListState, groups: readonly GroupPatch[]): MergedAssetListState => {
  const byId = new Map(groups.map(group => [group.id, group]));
  const list = state.groupList.list.map(group => {
    const given = byId.get(group.id);
    if (!given) return group;
    // Fields that are undefined are left out, or the spread would wipe known values: with name "B"
    // and an undefined alert_level, only the name changes.
    const told = changing.filter(field => given[field] !== undefined).map(field => [field, given[field]]);
    return { ...group, ...(Object.fromEntries(told) as GroupPatch) };
  });
  // The open path is adjusted in the same step, so the rebuild already sees where a moved group
  // now is.
  return withGroups({ ...state, currentFQDGPath: pathAfterMoves(state.currentFQDGPath, groups) }, list);
};

export const deleteGroups = (
  state: MergedAssetListState,
  groups: readonly Pick<DeviceGroupRecord, 'fq_dg_path'>[],
): MergedAssetListState => {
  const paths = new Set(groups.map(group => group.fq_dg_path));
  if (paths.size === 0) return state;
  // A sensor's path names the group it is in, so sensor nodes are kept explicitly by `is_group ===
  // false`. Entries without that flag are judged by path. Only exact matches go: deleting "a"
  // keeps "a/b" unless it is given too.
  const stays = (entry: { fq_dg_path: string; is_group?: boolean }) =>
    entry.is_group === false || !paths.has(entry.fq_dg_path);
  // The new path is set before the nodes are removed, so a refilter inside withoutNodes already
  // works with it.
  const left = withoutNodes(
    {
      ...state,
      currentFQDGPath: pathAfterDeletions(state.currentFQDGPath, paths),
      groupList: { ...state.groupList, list: state.groupList.list.filter(stays) },
    },
    stays,
  );
  // Whoever was about to put something into the deleted group didn't mean the one above it.
  return left.currentFQDGPath === state.currentFQDGPath ? left : refilter({ ...left, selectedDeviceGroup: [] });
};
