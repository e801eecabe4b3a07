import { formDeviceGroups } from '../tree/assetNodes';
import { getFilteredDeviceGroupList } from '../tree/filteredView';
import type { DeviceRecord, MergedAssetListState } from '../types';

/** The tree drawn anew from the known groups and these sensors, which become the known ones. */
export const rebuildFrom = (
  state: MergedAssetListState,
  devices: readonly DeviceRecord[],
): MergedAssetListState => {
  const { allDeviceAndGroupList, currentDeviceAndGroupList } = formDeviceGroups(
    state.groupList.list,
    devices,
    state.currentFQDGPath,
    state.searchText,
    state.selectedDeviceGroup,
  );
  return {
    ...state,
    deviceList: { ...state.deviceList, cachedList: devices },
    mergedDeviceAndGroupList: allDeviceAndGroupList,
    currentMergedDeviceAndGroupList: currentDeviceAndGroupList,
  };
};

export const refilter = (state: MergedAssetListState): MergedAssetListState => ({
  ...state,
  currentMergedDeviceAndGroupList: getFilteredDeviceGroupList(
    state.mergedDeviceAndGroupList,
    state.currentFQDGPath,
    state.searchText,
    state.selectedDeviceGroup,
  ),
});
