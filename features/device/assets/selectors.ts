import { lastIdOf } from '@/core/records/groupPaths';
import type { RootState } from '@/core/store';
import type { AssetListNode } from './types';

const merged = (state: RootState) => state.features.devices.assetList.mergedAssetList;

export const selectAssetListStatus = (state: RootState) => merged(state).status;
/** The whole tree as one flat list: groups level by level, then sensors. */
export const selectAssetList = (state: RootState) => merged(state).mergedDeviceAndGroupList;
/** Every known sensor, with all edits that have been told. */
export const selectCachedDevices = (state: RootState) => merged(state).deviceList.cachedList;
/** What the device list shows now. */
export const selectAssetView = (state: RootState) => merged(state).currentMergedDeviceAndGroupList;
/** Nothing to show yet, though sensors may still come: the whole list is on its way. */
export const selectAwaitsSensors = (state: RootState) => {
  const {
    status,
    currentMergedDeviceAndGroupList: view,
    mergedDeviceAndGroupList: all,
    currentFQDGPath,
    searchText,
  } = merged(state);
  if (view.length > 0) return false;
  // One list has failed, but another answer may still bring rows: that of this level, or the groups with alert levels.
  if (status === 'ERROR') return [selectLevelStatus(state), selectAlertLevelStatus(state)].includes('PROGRESS');
  if (status !== 'PARTIAL_READY') return false;
  const group = all.find(node => node.is_group && node.fq_dg_path === currentFQDGPath);
  return searchText !== '' || Boolean(group?.is_group && group.device_ids?.length);
};
/** A search looks through what is known. While the whole list is on its way, it may find more. */
export const selectIsSearchIncomplete = (state: RootState) =>
  selectAssetSearchText(state) !== '' && merged(state).deviceList.fullListStatus === 'PROGRESS';
/** The sensors of this level could not be read, neither alone nor with all others. A search needs all of them. */
export const selectAreSensorsUnread = (state: RootState) => {
  const { fullListStatus, currentFQDGPathListStatus } = merged(state).deviceList;
  if (selectAssetSearchText(state) !== '') return fullListStatus === 'ERROR';
  if (currentFQDGPathListStatus === 'PROGRESS') return false;
  const statuses: string[] = [fullListStatus, currentFQDGPathListStatus];
  return statuses.includes('ERROR') && !statuses.includes('SUCCESS');
};
/** Neither answer with groups came: without them there is no tree to show. */
export const selectAreGroupsUnread = (state: RootState) => {
  const { status, extra_data_status, list } = merged(state).groupList;
  return status === 'ERROR' && extra_data_status === 'ERROR' && list.length === 0;
};
export const selectLevelStatus = (state: RootState) => merged(state).deviceList.currentFQDGPathListStatus;
export const selectGroupListStatus = (state: RootState) => merged(state).groupList.status;
export const selectAlertLevelStatus = (state: RootState) => merged(state).groupList.extra_data_status;
export const selectCurrentPath = (state: RootState) => merged(state).currentFQDGPath;
export const selectAssetSearchText = (state: RootState) => merged(state).searchText;
export const selectSelectedAssets = (state: RootState) => merged(state).selectedDeviceGroup;

/** What others call the asset by now. Group 5 and sensor 5 both exist. */
export const nameNow =
  ({ id, is_group }: Pick<AssetListNode, 'id' | 'is_group'>) =>
  (state: RootState): string | undefined =>
    selectAssetList(state).find(node => node.id === id && node.is_group === is_group)?.name;

/** Where the group that had this path stands now: others may have moved it while the user was asked about it. */
export const selectPathNow = (state: RootState, path: string): string =>
  selectAssetList(state).find(({ group_id }) => group_id === lastIdOf(path))?.fq_dg_path ?? path;

/** False once somebody has deleted the group that had this path. While the list is on its way nobody knows. */
export const isGroupThere =
  (path: string) =>
  (state: RootState): boolean =>
    path === '' ||
    !['SUCCESS', 'PARTIAL_READY'].includes(selectAssetListStatus(state)) ||
    selectAssetList(state).some(({ group_id }) => group_id === lastIdOf(path));

export const selectGroupEdits = (state: RootState) => state.features.devices.assetList;
