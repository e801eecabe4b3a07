// What other features and the app's shell may use of the asset tree.
export { DeviceAndGroupListActions, MergedAssetListActions } from './actions';
export { DeviceListActionTypes, GroupListActionTypes } from './actionTypes';
export * from './selectors';
export { buildAssetList, formDeviceGroups } from './tree/assetNodes';
export { getBreadcrumb, pathOfCrumb } from './tree/breadcrumb';
export { getFilteredDeviceGroupList } from './tree/filteredView';
export * from './tree/lookups';
export { transformDeviceGroupToTreeNodes, type AssetTreeNode } from './tree/treeNodes';
export type * from './types';
