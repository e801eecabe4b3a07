/*
 * Defines the actions by which sensors and groups are read, changed and kept in one merged list,
 * with the shapes of what they carry. A request action starts a read or a change, and a success or
 * failure action brings back its outcome; a reset follows when the outcome is no longer wanted.
 * One object serves the separate lists, single levels of the tree and changes to groups, the other
 * the merged list and the nodes selected in it. Field names vary between actions, so a handler has
 * to go by the creator.
 */
import { action } from '@/core/sagas/operation';
import type { AssetListNode, ListAnswer } from './types';
import type { DeviceGroupRecord } from '@/core/records/group';
import type { DeviceRecord } from '@/core/records/device';

interface CreateGroupPayload {
  slug: string;
  name: string;
  /** Path of the group that the new one goes into. */
  fq_dg_path: string;
}

/**
 * Here `fq_dg_path` is the group being renamed, while in CreateGroupPayload it is the parent of
 * the new one.
 */
interface EditGroupPayload {
  slug: string;
  fq_dg_path: string;
  data: { name: string };
}

/**
 * A group is named by its path alone, without an id.
 */
interface DeleteGroupPayload {
  slug: string;
  fq_dg_path: string;
}

/**
 * Several sensors can move at once, but all of them to the same target.
 */
interface MoveDevicesPayload {
  slug: string;
  device_ids: number[];
  /** The target group; "" is the top of the tree. */
  fq_dg_path: string;
  current_rel_dg_path: string;
}

/**
 * Moves one group at a time. The target is called `target_path` here and `fq_dg_path` when sensors
 * move, so the two payloads can't be swapped.
 */
interface MoveGroupPayload {
  slug: string;
  /** The target group; "" is the top of the tree. */
  target_path: string;
  current_rel_dg_path: string;
}

/**
 * Shared by the answers to creating, renaming and both kinds of move. The type allows failures
 * beside a success count, so look at both before taking a success action to mean that everything
 * went through.
 */
export interface GroupEditAnswer {
  success_count: number;
  fq_dg_path: string;
  name?: string;
  /**
   * The entries have no known shape and must be checked before use.
   */
  failures: unknown[];
}

/**
 * Doesn't say which group is gone, and its success action adds no request, so a handler has to
 * know the path from elsewhere.
 */
export interface GroupDeleteAnswer {
  code: string;
  message: string;
}

/**
 * The top level is "NULL" in the request but "" in the success action's `path`, so the two can't
 * be compared as they are.
 */
interface LevelRequest {
  slug: string;
  /** The level's path, "NULL" for the top. */
  fqDGPath: string;
  isDebounced?: boolean;
}

/**
 * Failed reads carry an error of unknown type, failed changes a text. Resets of reads have no
 * fields, those of changes carry `payload: false`. The answers to renaming and deleting sit in
 * `data`, those to creating and moving in `payload`.
 */
export const DeviceAndGroupListActions = {
  getDeviceList: action('FEATURES/DEVICE/FETCH_LIST_PROGRESS', (slug: string) => ({ slug })),
  refreshDeviceList: action('FEATURES/DEVICE/REFRESH_LIST_PROGRESS', (slug: string) => ({ slug })),
  handleDeviceListSuccess: action('FEATURES/DEVICE/FETCH_DEVICE_LIST_SUCCESS', (payload: ListAnswer<DeviceRecord>) => ({
    payload,
  })),
  handleDeviceListFailure: action('FEATURES/DEVICE/FETCH_DEVICE_LIST_FAILURE', (error: unknown) => ({ error })),
  resetState: action('FEATURES/DEVICE/FETCH_LIST_RESET_STATE'),

  getFQDGDeviceList: action('FEATURES/DEVICE/FETCH_FQDG_DEVICE_LIST', (payload: LevelRequest) => ({ payload })),
  getFQDGDeviceListProgress: action('FEATURES/DEVICE/FETCH_FQDG_DEVICE_LIST_PROGRESS'),
  /** `path` is that of the level which was read: "" for the top. */
  getFQDGDeviceListSuccess: action(
    'FEATURES/DEVICE/FETCH_FQDG_DEVICE_LIST_SUCCESS',
    (payload: ListAnswer<DeviceRecord>, path?: string) => ({ payload, path }),
  ),
  getFQDGDeviceListFailure: action('FEATURES/DEVICE/FETCH_FQDG_DEVICE_LIST_FAILURE', (error: unknown) => ({ error })),
  getFQDGDeviceListReset: action('FEATURES/DEVICE/FETCH_FQDG_DEVICE_LIST_RESET_STATE'),

  getGroupList: action('FEATURES/DEVICE/FETCH_GROUP_LIST_PROGRESS', (slug: string) => ({ slug })),
  refreshGroupList: action('FEATURES/DEVICE/REFRESH_GROUP_LIST_PROGRESS', (slug: string) => ({ slug })),
  handleGroupListSuccess: action(
    'FEATURES/DEVICE/FETCH_GROUP_LIST_SUCCESS',
    (payload: ListAnswer<DeviceGroupRecord>) => ({ payload }),
  ),
  handleGroupListFailure: action('FEATURES/DEVICE/FETCH_GROUP_LIST_FAILURE', (error: unknown) => ({ error })),
  handleGroupListWithExtraDataSuccess: action(
    'FEATURES/DEVICE/FETCH_GROUP_LIST_WITH_EXTRA_DATA_SUCCESS',
    (payload: ListAnswer<DeviceGroupRecord>) => ({ payload }),
  ),
  handleGroupListWithExtraDataFailure: action(
    'FEATURES/DEVICE/FETCH_GROUP_LIST_WITH_EXTRA_DATA_FAILURE',
    (error: unknown) => ({
      error,
    }),
  ),
  resetGroupState: action('FEATURES/DEVICE/FETCH_GROUP_LIST_RESET_STATE'),

  createGroup: action('FEATURES/DEVICE/CREATE_GROUP_PROGRESS', (payload: CreateGroupPayload) => ({ payload })),
  /** The answers to both namings tell what they answer: the form may be closed by then, and another one open. */
  handleCreateGroupSuccess: action(
    'FEATURES/DEVICE/CREATE_GROUP_SUCCESS',
    (payload: GroupEditAnswer, request?: CreateGroupPayload) => ({ payload, request }),
  ),
  handleCreateGroupFailure: action(
    'FEATURES/DEVICE/CREATE_GROUP_FAILURE',
    (error: string, request?: CreateGroupPayload) => ({ error, request }),
  ),
  CreateGroupResetState: action('FEATURES/DEVICE/CREATE_GROUP_RESET', () => ({ payload: false })),

  editGroup: action('FEATURES/DEVICE/EDIT_GROUP_PROGRESS', (payload: EditGroupPayload) => ({ payload })),
  handleEditGroupSuccess: action(
    'FEATURES/DEVICE/EDIT_GROUP_SUCCESS',
    (data: GroupEditAnswer, request?: EditGroupPayload) => ({ data, request }),
  ),
  handleEditGroupFailure: action('FEATURES/DEVICE/EDIT_GROUP_FAILURE', (error: string, request?: EditGroupPayload) => ({
    error,
    request,
  })),
  editGroupResetState: action('FEATURES/DEVICE/EDIT_GROUP_RESET', () => ({ payload: false })),

  deleteGroup: action('FEATURES/DEVICE/DELETE_GROUP_PROGRESS', (payload: DeleteGroupPayload) => ({ payload })),
  handleDeleteGroupSuccess: action('FEATURES/DEVICE/DELETE_GROUP_SUCCESS', (data: GroupDeleteAnswer) => ({ data })),
  handleDeleteGroupFailure: action('FEATURES/DEVICE/DELETE_GROUP_FAILURE', (error: string) => ({ error })),
  deleteGroupResetState: action('FEATURES/DEVICE/DELETE_GROUP_RESET', () => ({ payload: false })),

  moveDevicesToGroup: action('FEATURES/DEVICE/MOVE_DEVICE_TO_GROUP_PROGRESS', (payload: MoveDevicesPayload) => ({
    payload,
  })),
  handleMoveDeviceToGroupSuccess: action(
    'FEATURES/DEVICE/MOVE_DEVICE_TO_GROUP_SUCCESS',
    (payload: GroupEditAnswer) => ({
      payload,
    }),
  ),
  handleMoveDeviceToGroupFailure: action('FEATURES/DEVICE/MOVE_DEVICE_TO_GROUP_FAILURE', (error: string) => ({
    error,
  })),
  resetMoveToGroupState: action('FEATURES/DEVICE/MOVE_DEVICE_TO_GROUP_RESET', () => ({ payload: false })),

  moveGroupToGroup: action('FEATURES/DEVICE/MOVE_GROUP_TO_GROUP_PROGRESS', (payload: MoveGroupPayload) => ({
    payload,
  })),
  handleMoveGroupToGroupSuccess: action('FEATURES/DEVICE/MOVE_GROUP_TO_GROUP_SUCCESS', (payload: GroupEditAnswer) => ({
    payload,
  })),
  handleMoveGroupToGroupFailure: action('FEATURES/DEVICE/MOVE_GROUP_TO_GROUP_FAILURE', (error: string) => ({ error })),
  resetMoveGroupToGroupState: action('FEATURES/DEVICE/MOVE_GROUP_TO_GROUP_RESET', () => ({ payload: false })),
};

/**
 * Adding takes whole records and updating takes patches with an id. Sensors are deleted by id,
 * groups by path. The selection is built up and taken down node by node or cleared at once; the
 * closing move carries no fields, so its handler has to find the nodes and the target in the
 * state.
 */
export const MergedAssetListActions = {
  assetListFetch: action('FEATURES/DEVICE/FETCH_ASSET_LIST', (slug: string) => ({ slug })),
  assetListRefresh: action('FEATURES/DEVICE/REFRESH_ASSET_LIST', (slug: string) => ({ slug })),
  assetListReset: action('FEATURES/DEVICE/RESET_ASSET_LIST'),
  assetListSetCurrentFQDGPath: action('FEATURES/DEVICE/SET_FQDG_PATH_ASSET_LIST', (fqDGPath: string) => ({ fqDGPath })),
  assetListSetSearchText: action('FEATURES/DEVICE/SET_SEARCH_TEXT_ASSET_LIST', (searchText: string) => ({
    searchText,
  })),
  addDeviceInAssetList: action('FEATURES/DEVICE/ADD_DEVICE_TO_ASSET_LIST', (payload: DeviceRecord[]) => ({ payload })),
  updateDeviceInAssetList: action('FEATURES/DEVICE/UPDATE_DEVICE_IN_ASSET_LIST', (payload: DevicePatch[]) => ({
    payload,
  })),
  deleteDeviceFromAssetList: action('FEATURES/DEVICE/DELETE_DEVICE_FROM_ASSET_LIST', (deviceId: number | string) => ({
    deviceId,
  })),
  addGroupToListAction: action('FEATURES/DEVICE/ADD_GROUP_TO_ASSET_LIST', (addedGroupList: DeviceGroupRecord[]) => ({
    addedGroupList,
  })),
  updateGroupInList: action('FEATURES/DEVICE/UPDATE_GROUP_IN_ASSET_LIST', (updatedGroupList: GroupPatch[]) => ({
    updatedGroupList,
  })),
  deleteGroupFromList: action(
    'FEATURES/DEVICE/DELETE_GROUP_FROM_ASSET_LIST',
    (fqdgPathData: Pick<DeviceGroupRecord, 'fq_dg_path'>[]) => ({ fqdgPathData }),
  ),
  addDeviceGroupToSelectedList: action(
    'FEATURES/DEVICE/ADD_DEVICE_GROUP_TO_SELECTED_LIST',
    (moveDeviceGroup: readonly AssetListNode[]) => ({ moveDeviceGroup }),
  ),
  removeDeviceGroupFromSelectedList: action(
    'FEATURES/DEVICE/REMOVE_DEVICE_GROUP_FROM_SELECTED_LIST',
    (moveDeviceGroup: readonly AssetListNode[]) => ({ moveDeviceGroup }),
  ),
  removeAllDevicesGroupFromSelectedList: action('FEATURES/DEVICE/REMOVE_ALL_DEVICES_GROUP_FROM_SELECTED_LIST'),
  moveDeviceGroupToAssetList: action('FEATURES/DEVICE/MOVE_DEVICE_GROUP_TO_ASSET_LIST'),
};

/** What a message tells of a known sensor: its id and the fields that changed. */
export type DevicePatch = Partial<Omit<DeviceRecord, 'id'>> & { id: number | string };
/**
 * The id is required because all else may be missing. It has the record's own type, whereas a
 * DevicePatch also accepts an id as text.
 */
export type GroupPatch = Partial<DeviceGroupRecord> & Pick<DeviceGroupRecord, 'id'>;
