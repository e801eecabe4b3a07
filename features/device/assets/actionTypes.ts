// The texts of these actions by name. Several names and texts differ.
import { DeviceAndGroupListActions, MergedAssetListActions } from './actions';

/**
 * Values are taken from the creators, so a text changed there changes here as well. Don't infer a
 * text from its key: FETCH_LIST_SUCCESS stands for 'FEATURES/DEVICE/FETCH_DEVICE_LIST_SUCCESS'.
 * For the whole list the PROGRESS key is the request itself, while for a single level
 * FETCH_FQDG_DEVICE_LIST is the request and its PROGRESS key a separate action without fields.
 */
export const DeviceListActionTypes = {
  FETCH_LIST_PROGRESS: DeviceAndGroupListActions.getDeviceList.type,
  REFRESH_LIST_PROGRESS: DeviceAndGroupListActions.refreshDeviceList.type,
  FETCH_LIST_SUCCESS: DeviceAndGroupListActions.handleDeviceListSuccess.type,
  FETCH_LIST_FAILURE: DeviceAndGroupListActions.handleDeviceListFailure.type,
  FETCH_LIST_RESET_STATE: DeviceAndGroupListActions.resetState.type,
  FETCH_FQDG_DEVICE_LIST: DeviceAndGroupListActions.getFQDGDeviceList.type,
  FETCH_FQDG_DEVICE_LIST_PROGRESS: DeviceAndGroupListActions.getFQDGDeviceListProgress.type,
  FETCH_FQDG_DEVICE_LIST_SUCCESS: DeviceAndGroupListActions.getFQDGDeviceListSuccess.type,
  FETCH_FQDG_DEVICE_LIST_FAILURE: DeviceAndGroupListActions.getFQDGDeviceListFailure.type,
  FETCH_FQDG_DEVICE_LIST_RESET_STATE: DeviceAndGroupListActions.getFQDGDeviceListReset.type,
} as const;

/**
 * The first five keys are the same as in DeviceListActionTypes but stand for other texts:
 * FETCH_LIST_PROGRESS is 'FEATURES/DEVICE/FETCH_GROUP_LIST_PROGRESS' here. Taking a key from the
 * wrong object therefore compiles and listens to the wrong list. Each of the five changes to
 * groups has four keys, for request, success, failure and reset, and here too PROGRESS is the
 * request that starts the work.
 */
export const GroupListActionTypes = {
  FETCH_LIST_PROGRESS: DeviceAndGroupListActions.getGroupList.type,
  REFRESH_LIST_PROGRESS: DeviceAndGroupListActions.refreshGroupList.type,
  FETCH_LIST_SUCCESS: DeviceAndGroupListActions.handleGroupListSuccess.type,
  FETCH_LIST_FAILURE: DeviceAndGroupListActions.handleGroupListFailure.type,
  FETCH_LIST_RESET_STATE: DeviceAndGroupListActions.resetGroupState.type,
  FETCH_GROUP_LIST_WITH_EXTRA_DATA_SUCCESS: DeviceAndGroupListActions.handleGroupListWithExtraDataSuccess.type,
  FETCH_GROUP_LIST_WITH_EXTRA_DATA_FAILURE: DeviceAndGroupListActions.handleGroupListWithExtraDataFailure.type,

  CREATE_DEVICE_GROUP_PROGRESS: DeviceAndGroupListActions.createGroup.type,
  CREATE_DEVICE_GROUP_SUCCESS: DeviceAndGroupListActions.handleCreateGroupSuccess.type,
  CREATE_DEVICE_GROUP_FAILURE: DeviceAndGroupListActions.handleCreateGroupFailure.type,
  CREATE_DEVICE_GROUP_RESET: DeviceAndGroupListActions.CreateGroupResetState.type,
  EDIT_DEVICE_GROUP_PROGRESS: DeviceAndGroupListActions.editGroup.type,
  EDIT_DEVICE_GROUP_SUCCESS: DeviceAndGroupListActions.handleEditGroupSuccess.type,
  EDIT_DEVICE_GROUP_FAILURE: DeviceAndGroupListActions.handleEditGroupFailure.type,
  EDIT_DEVICE_GROUP_RESET: DeviceAndGroupListActions.editGroupResetState.type,
  DELETE_DEVICE_GROUP_PROGRESS: DeviceAndGroupListActions.deleteGroup.type,
  DELETE_DEVICE_GROUP_SUCCESS: DeviceAndGroupListActions.handleDeleteGroupSuccess.type,
  DELETE_DEVICE_GROUP_FAILURE: DeviceAndGroupListActions.handleDeleteGroupFailure.type,
  DELETE_DEVICE_GROUP_RESET: DeviceAndGroupListActions.deleteGroupResetState.type,
  MOVE_DEVICE_TO_GROUP_PROGRESS: DeviceAndGroupListActions.moveDevicesToGroup.type,
  MOVE_DEVICE_TO_GROUP_SUCCESS: DeviceAndGroupListActions.handleMoveDeviceToGroupSuccess.type,
  MOVE_DEVICE_TO_GROUP_FAILURE: DeviceAndGroupListActions.handleMoveDeviceToGroupFailure.type,
  MOVE_DEVICE_TO_GROUP_RESET: DeviceAndGroupListActions.resetMoveToGroupState.type,
  MOVE_GROUP_TO_GROUP_PROGRESS: DeviceAndGroupListActions.moveGroupToGroup.type,
  MOVE_GROUP_TO_GROUP_SUCCESS: DeviceAndGroupListActions.handleMoveGroupToGroupSuccess.type,
  MOVE_GROUP_TO_GROUP_FAILURE: DeviceAndGroupListActions.handleMoveGroupToGroupFailure.type,
  MOVE_GROUP_TO_GROUP_RESET: DeviceAndGroupListActions.resetMoveGroupToGroupState.type,
} as const;

/**
 * In this object each key equals the last part of its text, but the creators are named more
 * freely: ADD_GROUP_TO_ASSET_LIST belongs to addGroupToListAction, and SET_FQDG_PATH_ASSET_LIST to
 * assetListSetCurrentFQDGPath. Search for the creator as well as for the key to find all users of
 * an action.
 */
export const MergedAssetListActionTypes = {
  FETCH_ASSET_LIST: MergedAssetListActions.assetListFetch.type,
  REFRESH_ASSET_LIST: MergedAssetListActions.assetListRefresh.type,
  RESET_ASSET_LIST: MergedAssetListActions.assetListReset.type,
  SET_FQDG_PATH_ASSET_LIST: MergedAssetListActions.assetListSetCurrentFQDGPath.type,
  SET_SEARCH_TEXT_ASSET_LIST: MergedAssetListActions.assetListSetSearchText.type,
  ADD_DEVICE_TO_ASSET_LIST: MergedAssetListActions.addDeviceInAssetList.type,
  UPDATE_DEVICE_IN_ASSET_LIST: MergedAssetListActions.updateDeviceInAssetList.type,
  DELETE_DEVICE_FROM_ASSET_LIST: MergedAssetListActions.deleteDeviceFromAssetList.type,
  ADD_GROUP_TO_ASSET_LIST: MergedAssetListActions.addGroupToListAction.type,
  UPDATE_GROUP_IN_ASSET_LIST: MergedAssetListActions.updateGroupInList.type,
  DELETE_GROUP_FROM_ASSET_LIST: MergedAssetListActions.deleteGroupFromList.type,
  ADD_DEVICE_GROUP_TO_SELECTED_LIST: MergedAssetListActions.addDeviceGroupToSelectedList.type,
  REMOVE_DEVICE_GROUP_FROM_SELECTED_LIST: MergedAssetListActions.removeDeviceGroupFromSelectedList.type,
  REMOVE_ALL_DEVICES_GROUP_FROM_SELECTED_LIST: MergedAssetListActions.removeAllDevicesGroupFromSelectedList.type,
  MOVE_DEVICE_GROUP_TO_ASSET_LIST: MergedAssetListActions.moveDeviceGroupToAssetList.type,
} as const;

/**
 * Unlike the objects above, these are plain ids and not texts of actions, so nothing in actions.ts
 * keeps them in step. They have to stay different from each other, or the progress of the two
 * lists couldn't be told apart.
 */
export const AssetListProgressIds = {
  deviceList: 'GET_DEVICE_LIST_ACTION_PROGRESS_ID',
  groupList: 'GET_GROUP_LIST_ACTION_PROGRESS_ID',
} as const;
