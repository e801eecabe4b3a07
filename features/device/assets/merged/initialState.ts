/*
 * Supplies the asset list state from before any fetch and two ways back to less: one drops what
 * was loaded, the other just the search text and the path.
 */
import type { MergedAssetListState } from '../types';

export const initialMergedState: MergedAssetListState = {
  status: 'INIT',
  deviceList: {
    fullListStatus: 'INIT',
    fulllist: [],
    cachedList: [],
    currentFQDGPathListStatus: 'INIT',
    currentFQDGPathList: [],
  },
  groupList: { status: 'INIT', extra_data_status: 'INIT', list: [] },
  mergedDeviceAndGroupList: [],
  currentMergedDeviceAndGroupList: [],
  searchText: '',
  currentFQDGPath: '',
  selectedDeviceGroup: [],
};

/** Back to nothing loaded; where the user was and what he looked for stays. */
export const emptiedState = ({ searchText, currentFQDGPath }: MergedAssetListState): MergedAssetListState => ({
  ...initialMergedState,
  searchText,
  currentFQDGPath,
});

/**
 * The rows in currentMergedDeviceAndGroupList stay as last filtered until refilter runs.
 */
export const resetAssetListFiltersState = (state: MergedAssetListState): MergedAssetListState => ({
  ...state,
  searchText: '',
  currentFQDGPath: '',
});
