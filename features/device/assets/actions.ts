import { action } from '@/core/sagas/operation';
import { DeviceListActionTypes as Devices, GroupListActionTypes as Groups, MergedAssetListActionTypes as Merged } from './actionTypes';
import type { AssetListNode, ListAnswer } from './types';
import type { DeviceGroupRecord } from '@/core/records/group';
import type { DeviceRecord } from '@/core/records/device';

interface CreateGroupPayload {
  slug: string;
  name: string;
  /** Path of the group that the new one goes into. */
  fq_dg_path: string;
}

interface EditGroupPayload {
  slug: string;
  fq_dg_path: string;
  data: { name: string };
}

interface DeleteGroupPayload {
  slug: string;
  fq_dg_path: string;
}

interface MoveDevicesPayload {
  slug: string;
  device_ids: number[];
  /** The target group; "" is the top of the tree. */
  fq_dg_path: string;
  current_rel_dg_path: string;
}

interface MoveGroupPayload {
  slug: string;
  /** The target group; "" is the top of the tree. */
  target_path: string;
  current_rel_dg_path: string;
}

export interface GroupEditAnswer {
  success_count: number;
  fq_dg_path: string;
  name?: string;
  failures: unknown[];
}

export interface GroupDeleteAnswer {
  code: string;
  message: string;
}

interface LevelRequest {
  slug: string;
  /** The level's path, "NULL" for the top. */
  fqDGPath: string;
  isDebounced?: boolean;
}

export const DeviceAndGroupListActions = {
  getDeviceList: action(Devices.FETCH_LIST_PROGRESS, (slug: string) => ({ slug })),
  refreshDeviceList: action(Devices.REFRESH_LIST_PROGRESS, (slug: string) => ({ slug })),
  handleDeviceListSuccess: action(Devices.FETCH_LIST_SUCCESS, (payload: ListAnswer<DeviceRecord>) => ({ payload })),
  handleDeviceListFailure: action(Devices.FETCH_LIST_FAILURE, (error: unknown) => ({ error })),
  resetState: action(Devices.FETCH_LIST_RESET_STATE),

  getFQDGDeviceList: action(Devices.FETCH_FQDG_DEVICE_LIST, (payload: LevelRequest) => ({ payload })),
  getFQDGDeviceListProgress: action(Devices.FETCH_FQDG_DEVICE_LIST_PROGRESS),
  getFQDGDeviceListSuccess: action(Devices.FETCH_FQDG_DEVICE_LIST_SUCCESS, (payload: ListAnswer<DeviceRecord>) => ({
    payload,
  })),
  getFQDGDeviceListFailure: action(Devices.FETCH_FQDG_DEVICE_LIST_FAILURE, (error: unknown) => ({ error })),
  getFQDGDeviceListReset: action(Devices.FETCH_FQDG_DEVICE_LIST_RESET_STATE),

  getGroupList: action(Groups.FETCH_LIST_PROGRESS, (slug: string) => ({ slug })),
  refreshGroupList: action(Groups.REFRESH_LIST_PROGRESS, (slug: string) => ({ slug })),
  handleGroupListSuccess: action(Groups.FETCH_LIST_SUCCESS, (payload: ListAnswer<DeviceGroupRecord>) => ({ payload })),
  handleGroupListFailure: action(Groups.FETCH_LIST_FAILURE, (error: unknown) => ({ error })),
  handleGroupListWithExtraDataSuccess: action(
    Groups.FETCH_GROUP_LIST_WITH_EXTRA_DATA_SUCCESS,
    (payload: ListAnswer<DeviceGroupRecord>) => ({ payload }),
  ),
  handleGroupListWithExtraDataFailure: action(Groups.FETCH_GROUP_LIST_WITH_EXTRA_DATA_FAILURE, (error: unknown) => ({
    error,
  })),
  resetGroupState: action(Groups.FETCH_LIST_RESET_STATE),

  createGroup: action(Groups.CREATE_DEVICE_GROUP_PROGRESS, (payload: CreateGroupPayload) => ({ payload })),
  handleCreateGroupSuccess: action(Groups.CREATE_DEVICE_GROUP_SUCCESS, (payload: GroupEditAnswer) => ({ payload })),
  handleCreateGroupFailure: action(Groups.CREATE_DEVICE_GROUP_FAILURE, (error: string) => ({ error })),
  CreateGroupResetState: action(Groups.CREATE_DEVICE_GROUP_RESET, () => ({ payload: false })),

  editGroup: action(Groups.EDIT_DEVICE_GROUP_PROGRESS, (payload: EditGroupPayload) => ({ payload })),
  handleEditGroupSuccess: action(Groups.EDIT_DEVICE_GROUP_SUCCESS, (data: GroupEditAnswer) => ({ data })),
  handleEditGroupFailure: action(Groups.EDIT_DEVICE_GROUP_FAILURE, (error: string) => ({ error })),
  editGroupResetState: action(Groups.EDIT_DEVICE_GROUP_RESET, () => ({ payload: false })),

  deleteGroup: action(Groups.DELETE_DEVICE_GROUP_PROGRESS, (payload: DeleteGroupPayload) => ({ payload })),
  handleDeleteGroupSuccess: action(Groups.DELETE_DEVICE_GROUP_SUCCESS, (data: GroupDeleteAnswer) => ({ data })),
  handleDeleteGroupFailure: action(Groups.DELETE_DEVICE_GROUP_FAILURE, (error: string) => ({ error })),
  deleteGroupResetState: action(Groups.DELETE_DEVICE_GROUP_RESET, () => ({ payload: false })),

  moveDevicesToGroup: action(Groups.MOVE_DEVICE_TO_GROUP_PROGRESS, (payload: MoveDevicesPayload) => ({ payload })),
  handleMoveDeviceToGroupSuccess: action(Groups.MOVE_DEVICE_TO_GROUP_SUCCESS, (payload: GroupEditAnswer) => ({
    payload,
  })),
  handleMoveDeviceToGroupFailure: action(Groups.MOVE_DEVICE_TO_GROUP_FAILURE, (error: string) => ({ error })),
  resetMoveToGroupState: action(Groups.MOVE_DEVICE_TO_GROUP_RESET, () => ({ payload: false })),

  moveGroupToGroup: action(Groups.MOVE_GROUP_TO_GROUP_PROGRESS, (payload: MoveGroupPayload) => ({ payload })),
  handleMoveGroupToGroupSuccess: action(Groups.MOVE_GROUP_TO_GROUP_SUCCESS, (payload: GroupEditAnswer) => ({
    payload,
  })),
  handleMoveGroupToGroupFailure: action(Groups.MOVE_GROUP_TO_GROUP_FAILURE, (error: string) => ({ error })),
  resetMoveGroupToGroupState: action(Groups.MOVE_GROUP_TO_GROUP_RESET, () => ({ payload: false })),
};

export const MergedAssetListActions = {
  assetListFetch: action(Merged.FETCH_ASSET_LIST, (slug: string) => ({ slug })),
  assetListRefresh: action(Merged.REFRESH_ASSET_LIST, (slug: string) => ({ slug })),
  assetListReset: action(Merged.RESET_ASSET_LIST),
  assetListSetCurrentFQDGPath: action(Merged.SET_FQDG_PATH_ASSET_LIST, (fqDGPath: string) => ({ fqDGPath })),
  assetListSetSearchText: action(Merged.SET_SEARCH_TEXT_ASSET_LIST, (searchText: string) => ({ searchText })),
  addDeviceInAssetList: action(Merged.ADD_DEVICE_TO_ASSET_LIST, (payload: DeviceRecord[]) => ({ payload })),
  updateDeviceInAssetList: action(Merged.UPDATE_DEVICE_IN_ASSET_LIST, (payload: DevicePatch[]) => ({ payload })),
  deleteDeviceFromAssetList: action(Merged.DELETE_DEVICE_FROM_ASSET_LIST, (deviceId: number | string) => ({
    deviceId,
  })),
  addGroupToListAction: action(Merged.ADD_GROUP_TO_ASSET_LIST, (addedGroupList: DeviceGroupRecord[]) => ({
    addedGroupList,
  })),
  updateGroupInList: action(Merged.UPDATE_GROUP_IN_ASSET_LIST, (updatedGroupList: DeviceGroupRecord[]) => ({
    updatedGroupList,
  })),
  deleteGroupFromList: action(
    Merged.DELETE_GROUP_FROM_ASSET_LIST,
    (fqdgPathData: Pick<DeviceGroupRecord, 'fq_dg_path'>[]) => ({ fqdgPathData }),
  ),
  addDeviceGroupToSelectedList: action(
    Merged.ADD_DEVICE_GROUP_TO_SELECTED_LIST,
    (moveDeviceGroup: readonly AssetListNode[]) => ({ moveDeviceGroup }),
  ),
  removeDeviceGroupFromSelectedList: action(
    Merged.REMOVE_DEVICE_GROUP_FROM_SELECTED_LIST,
    (moveDeviceGroup: readonly AssetListNode[]) => ({ moveDeviceGroup }),
  ),
  removeAllDevicesGroupFromSelectedList: action(Merged.REMOVE_ALL_DEVICES_GROUP_FROM_SELECTED_LIST),
  moveDeviceGroupToAssetList: action(Merged.MOVE_DEVICE_GROUP_TO_ASSET_LIST),
};

/** What a message tells of a known sensor: its id and the fields that changed. */
export type DevicePatch = Partial<Omit<DeviceRecord, 'id'>> & { id: number | string };
