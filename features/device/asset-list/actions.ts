/*
 * Builds the plain action objects through which the sensor list, the group list and the merged
 * asset list are requested, filled, changed and reset. The creators do nothing but pair a type
 * with its data, so the work is left to whatever handles the action. A request usually has a
 * success and a failure counterpart that bring back the answer or the error, and the group edits
 * also have a reset that ends the cycle. The key that holds the data differs between creators, so
 * a handler has to read the one that its action uses.
 */
import { DeviceListActionTypes as Devices, GroupListActionTypes as Groups, MergedAssetListActionTypes as Merged } from './actionTypes';
import type { AssetListNode, DeviceGroupRecord, DeviceRecord, ListAnswer } from './types';

export interface CreateGroupPayload {
  slug: string;
  name: string;
  /** Path of the group that the new one goes into. */
  fq_dg_path: string;
}

/**
 * The new values sit apart in data, and the name is the one thing that can change; slug and
 * fq_dg_path stay outside it.
 */
export interface EditGroupPayload {
  slug: string;
  fq_dg_path: string;
  data: { name: string };
}

export interface DeleteGroupPayload {
  slug: string;
  fq_dg_path: string;
}

/**
 * The target is fq_dg_path here but target_path in MoveGroupPayload, so the two payloads can't be
 * swapped. moveTo fills either with the last id of the target's path: '50.51' is sent as '51'.
 */
export interface MoveDevicesPayload {
  slug: string;
  /**
   * A list, though moveTo sends a single sensor in it, such as [7].
   */
  device_ids: number[];
  /** The target group; "" is the top of the tree. */
  fq_dg_path: string;
  /**
   * Whatever the name suggests, moveTo puts the asset's whole fq_dg_path here, for example
   * '12.34', and doesn't shorten it as it does the target.
   */
  current_rel_dg_path: string;
}

export interface MoveGroupPayload {
  slug: string;
  /** The target group; "" is the top of the tree. */
  target_path: string;
  /**
   * For a group this path ends in the group's own id: group 34 inside group 12 sends '12.34', not
   * the '12' of its parent.
   */
  current_rel_dg_path: string;
}

/**
 * Shared by the success actions of creating, editing and both kinds of move. The count of
 * successes and the list of failures stand side by side, so a success action doesn't by itself
 * rule out failures.
 */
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

/**
 * Mind the two spellings of the top level: "NULL" in this request, but "" in the payloads that
 * move sensors and groups.
 */
export interface LevelRequest {
  slug: string;
  /** The level's path, "NULL" for the top. */
  fqDGPath: string;
  isDebounced?: boolean;
}

export const DeviceAndGroupListActions = {
  getDeviceList: (slug: string) => ({ type: Devices.FETCH_LIST_PROGRESS, slug }),
  // Has a type of its own, so that a handler can tell a refresh from a first load; the slug is all
  // that either carries.
  refreshDeviceList: (slug: string) => ({ type: Devices.REFRESH_LIST_PROGRESS, slug }),
  handleDeviceListSuccess: (payload: ListAnswer<DeviceRecord>) => ({ type: Devices.FETCH_LIST_SUCCESS, payload }),
  handleDeviceListFailure: (error: unknown) => ({ type: Devices.FETCH_LIST_FAILURE, error }),
  resetState: () => ({ type: Devices.FETCH_LIST_RESET_STATE }),

  // The request and its progress are two actions here, unlike getDeviceList, whose request is
  // itself the progress action. Dispatching getFQDGDeviceListProgress alone therefore names no
  // level to load.
  getFQDGDeviceList: (payload: LevelRequest) => ({ type: Devices.FETCH_FQDG_DEVICE_LIST, payload }),
  getFQDGDeviceListProgress: () => ({ type: Devices.FETCH_FQDG_DEVICE_LIST_PROGRESS }),
  getFQDGDeviceListSuccess: (payload: ListAnswer<DeviceRecord>) => ({
    type: Devices.FETCH_FQDG_DEVICE_LIST_SUCCESS,
    payload,
  }),
  getFQDGDeviceListFailure: (error: unknown) => ({ type: Devices.FETCH_FQDG_DEVICE_LIST_FAILURE, error }),
  getFQDGDeviceListReset: () => ({ type: Devices.FETCH_FQDG_DEVICE_LIST_RESET_STATE }),

  getGroupList: (slug: string) => ({ type: Groups.FETCH_LIST_PROGRESS, slug }),
  refreshGroupList: (slug: string) => ({ type: Groups.REFRESH_LIST_PROGRESS, slug }),
  handleGroupListSuccess: (payload: ListAnswer<DeviceGroupRecord>) => ({ type: Groups.FETCH_LIST_SUCCESS, payload }),
  handleGroupListFailure: (error: unknown) => ({ type: Groups.FETCH_LIST_FAILURE, error }),
  // Takes the same payload type as handleGroupListSuccess, so only the action type tells the two
  // answers apart.
  handleGroupListWithExtraDataSuccess: (payload: ListAnswer<DeviceGroupRecord>) => ({
    type: Groups.FETCH_GROUP_LIST_WITH_EXTRA_DATA_SUCCESS,
    payload,
  }),
  handleGroupListWithExtraDataFailure: (error: unknown) => ({
    type: Groups.FETCH_GROUP_LIST_WITH_EXTRA_DATA_FAILURE,
    error,
  }),
  resetGroupState: () => ({ type: Groups.FETCH_LIST_RESET_STATE }),

  createGroup: (payload: CreateGroupPayload) => ({ type: Groups.CREATE_DEVICE_GROUP_PROGRESS, payload }),
  handleCreateGroupSuccess: (payload: GroupEditAnswer) => ({ type: Groups.CREATE_DEVICE_GROUP_SUCCESS, payload }),
  // Failures of group edits and moves carry a string, while those of the list requests carry an
  // unknown error that must be narrowed before it is read.
  handleCreateGroupFailure: (error: string) => ({ type: Groups.CREATE_DEVICE_GROUP_FAILURE, error }),
  // Like the other resets of group edits and moves it carries payload: false, whereas the resets
  // of the lists carry nothing but their type.
  CreateGroupResetState: () => ({ type: Groups.CREATE_DEVICE_GROUP_RESET, payload: false }),

  editGroup: (payload: EditGroupPayload) => ({ type: Groups.EDIT_DEVICE_GROUP_PROGRESS, payload }),
  // The answer sits under data, as it does for a deletion; creating and moving put theirs under
  // payload.
  handleEditGroupSuccess: (data: GroupEditAnswer) => ({ type: Groups.EDIT_DEVICE_GROUP_SUCCESS, data }),
  handleEditGroupFailure: (error: string) => ({ type: Groups.EDIT_DEVICE_GROUP_FAILURE, error }),
  editGroupResetState: () => ({ type: Groups.EDIT_DEVICE_GROUP_RESET, payload: false }),

  deleteGroup: (payload: DeleteGroupPayload) => ({ type: Groups.DELETE_DEVICE_GROUP_PROGRESS, payload }),
  handleDeleteGroupSuccess: (data: GroupDeleteAnswer) => ({ type: Groups.DELETE_DEVICE_GROUP_SUCCESS, data }),
  handleDeleteGroupFailure: (error: string) => ({ type: Groups.DELETE_DEVICE_GROUP_FAILURE, error }),
  deleteGroupResetState: () => ({ type: Groups.DELETE_DEVICE_GROUP_RESET, payload: false }),

  moveDevicesToGroup: (payload: MoveDevicesPayload) => ({ type: Groups.MOVE_DEVICE_TO_GROUP_PROGRESS, payload }),
  handleMoveDeviceToGroupSuccess: (payload: GroupEditAnswer) => ({
    type: Groups.MOVE_DEVICE_TO_GROUP_SUCCESS,
    payload,
  }),
  handleMoveDeviceToGroupFailure: (error: string) => ({ type: Groups.MOVE_DEVICE_TO_GROUP_FAILURE, error }),
  resetMoveToGroupState: () => ({ type: Groups.MOVE_DEVICE_TO_GROUP_RESET, payload: false }),

  moveGroupToGroup: (payload: MoveGroupPayload) => ({ type: Groups.MOVE_GROUP_TO_GROUP_PROGRESS, payload }),
  handleMoveGroupToGroupSuccess: (payload: GroupEditAnswer) => ({ type: Groups.MOVE_GROUP_TO_GROUP_SUCCESS, payload }),
  handleMoveGroupToGroupFailure: (error: string) => ({ type: Groups.MOVE_GROUP_TO_GROUP_FAILURE, error }),
  resetMoveGroupToGroupState: () => ({ type: Groups.MOVE_GROUP_TO_GROUP_RESET, payload: false }),
};

export const MergedAssetListActions = {
  assetListFetch: (slug: string) => ({ type: Merged.FETCH_ASSET_LIST, slug }),
  assetListRefresh: (slug: string) => ({ type: Merged.REFRESH_ASSET_LIST, slug }),
  assetListReset: () => ({ type: Merged.RESET_ASSET_LIST }),
  assetListSetCurrentFQDGPath: (fqDGPath: string) => ({ type: Merged.SET_FQDG_PATH_ASSET_LIST, fqDGPath }),
  assetListSetSearchText: (searchText: string) => ({ type: Merged.SET_SEARCH_TEXT_ASSET_LIST, searchText }),
  // Adding takes complete records, because there is no earlier entry to complete them from.
  addDeviceInAssetList: (payload: DeviceRecord[]) => ({ type: Merged.ADD_DEVICE_TO_ASSET_LIST, payload }),
  // Each patch needs the id and just the changed fields: { id: 7, name: 'Motor 7' } renames sensor
  // 7 and says nothing of its status.
  updateDeviceInAssetList: (payload: DevicePatch[]) => ({ type: Merged.UPDATE_DEVICE_IN_ASSET_LIST, payload }),
  // Takes one id, where the neighbouring creators take lists.
  deleteDeviceFromAssetList: (deviceId: number | string) => ({ type: Merged.DELETE_DEVICE_FROM_ASSET_LIST, deviceId }),
  addGroupToListAction: (addedGroupList: DeviceGroupRecord[]) => ({ type: Merged.ADD_GROUP_TO_ASSET_LIST, addedGroupList }),
  updateGroupInList: (updatedGroupList: DeviceGroupRecord[]) => ({
    type: Merged.UPDATE_GROUP_IN_ASSET_LIST,
    updatedGroupList,
  }),
  // The path alone names a group here, so the caller needs no complete record to remove one.
  deleteGroupFromList: (fqdgPathData: Pick<DeviceGroupRecord, 'fq_dg_path'>[]) => ({
    type: Merged.DELETE_GROUP_FROM_ASSET_LIST,
    fqdgPathData,
  }),
  addDeviceGroupToSelectedList: (moveDeviceGroup: readonly AssetListNode[]) => ({
    type: Merged.ADD_DEVICE_GROUP_TO_SELECTED_LIST,
    moveDeviceGroup,
  }),
  removeDeviceGroupFromSelectedList: (moveDeviceGroup: readonly AssetListNode[]) => ({
    type: Merged.REMOVE_DEVICE_GROUP_FROM_SELECTED_LIST,
    moveDeviceGroup,
  }),
  removeAllDevicesGroupFromSelectedList: () => ({ type: Merged.REMOVE_ALL_DEVICES_GROUP_FROM_SELECTED_LIST }),
  // Carries no nodes. The Move button dispatches it before it tells its host that a move has
  // begun.
  moveDeviceGroupToAssetList: () => ({ type: Merged.MOVE_DEVICE_GROUP_TO_ASSET_LIST }),
};

/** What a message tells of a known sensor: its id and the fields that changed. */
export type DevicePatch = Partial<Omit<DeviceRecord, 'id'>> & { id: number | string };

/**
 * Derived from the creators, so a creator added to either object joins the union without a change
 * here, and one that is removed leaves it.
 */
export type AssetListAction = ReturnType<
  | (typeof DeviceAndGroupListActions)[keyof typeof DeviceAndGroupListActions]
  | (typeof MergedAssetListActions)[keyof typeof MergedAssetListActions]
>;
