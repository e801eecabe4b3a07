import { formDeviceGroups } from '../tree/assetNodes';
import { getFilteredDeviceGroupList } from '../tree/filteredView';
import type { AssetListNode, MergedAssetListState } from '../types';
import type { DeviceRecord } from '@/core/records/device';

/** A list without a change stays the same one: then nothing is drawn again. */
const sameWhereEqual = (before: readonly AssetListNode[], after: readonly AssetListNode[]): readonly AssetListNode[] =>
  before.length === after.length && after.every((node, index) => node === before[index]) ? before : after;

export const refilter = (state: MergedAssetListState): MergedAssetListState => ({
  ...state,
  currentMergedDeviceAndGroupList: getFilteredDeviceGroupList(
    state.mergedDeviceAndGroupList,
    state.currentFQDGPath,
    state.searchText,
    state.selectedDeviceGroup,
  ),
});

/** The selected asset as the tree has it now: what may be done with it depends on that. None once it is gone. */
const withCurrentSelection = (state: MergedAssetListState): MergedAssetListState => {
  const { selectedDeviceGroup: selected, mergedDeviceAndGroupList: nodes } = state;
  const current = selected.flatMap(({ id }) => nodes.find(node => node.id === id) ?? []);
  if (current.length === selected.length && current.every((node, index) => node === selected[index])) return state;
  return refilter({ ...state, selectedDeviceGroup: current });
};

/** The tree drawn anew from the known groups and these sensors, which become the known ones. */
export const rebuildFrom = (state: MergedAssetListState, devices: readonly DeviceRecord[]): MergedAssetListState => {
  const { allDeviceAndGroupList, currentDeviceAndGroupList } = formDeviceGroups(
    state.groupList.list,
    devices,
    state.currentFQDGPath,
    state.searchText,
    state.selectedDeviceGroup,
  );
  return withCurrentSelection({
    ...state,
    deviceList: { ...state.deviceList, cachedList: devices },
    mergedDeviceAndGroupList: sameWhereEqual(state.mergedDeviceAndGroupList, allDeviceAndGroupList),
    currentMergedDeviceAndGroupList: sameWhereEqual(state.currentMergedDeviceAndGroupList, currentDeviceAndGroupList),
  });
};
