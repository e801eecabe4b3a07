// What other features and the app's shell may use of the asset tree.
export { DeviceAndGroupListActions, MergedAssetListActions } from './actions';
export { DeviceListActionTypes, GroupListActionTypes } from './actionTypes';
export { AlertKey } from './alertKeys';
export * from './selectors';
export { formDeviceGroups } from './tree/assetNodes';
export { getFilteredDeviceGroupList } from './tree/filteredView';
export * from './tree/lookups';
export {
  getFQDGPathArrayFromCurrentFQDGPath,
  getFQDGPathFromFQDGPathArray,
  getGroupNameArrayFromFQDGPath,
  isWithinPath,
} from './tree/paths';
export { transformDeviceGroupToTreeNodes, type AssetTreeNode } from './tree/treeNodes';
export type * from './types';
