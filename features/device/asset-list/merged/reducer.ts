import type { AssetListAction } from '../actions';
import { DeviceListActionTypes as Devices, GroupListActionTypes as Groups, MergedAssetListActionTypes as Merged } from '../actionTypes';
import type { MergedAssetListState } from '../types';
import { addDevices, addGroups, deleteDevice, deleteGroups, updateDevices, updateGroups } from './edits';
import { initialMergedState } from './initialState';
import { getUpdatedMergedAssetListState } from './rules';

type State = MergedAssetListState;
type ActionOf<Type extends AssetListAction['type']> = Extract<AssetListAction, { type: Type }>;
type Handlers = { [Type in AssetListAction['type']]?: (state: State, action: ActionOf<Type>) => State };

const withDevices = (state: State, deviceList: Partial<State['deviceList']>): State => ({
  ...state,
  deviceList: { ...state.deviceList, ...deviceList },
});

const withGroups = (state: State, groupList: Partial<State['groupList']>): State => ({
  ...state,
  groupList: { ...state.groupList, ...groupList },
});

/** The answer with alert levels knows more than the plain one and wins, whichever comes first. */
const hasAlertLevels = (state: State) => state.groupList.extra_data_status === 'SUCCESS';

const changesBeforeRules: Handlers = {
  [Groups.FETCH_LIST_PROGRESS]: state =>
    withGroups(state, { status: 'PROGRESS', extra_data_status: 'PROGRESS', list: [] }),
  [Groups.FETCH_LIST_SUCCESS]: (state, { payload }) =>
    withGroups(state, hasAlertLevels(state) ? { status: 'SUCCESS' } : { status: 'SUCCESS', list: payload.results }),
  [Groups.FETCH_LIST_FAILURE]: state =>
    hasAlertLevels(state) ? state : withGroups(state, { status: 'ERROR', list: [] }),
  [Groups.FETCH_LIST_RESET_STATE]: state => withGroups(state, initialMergedState.groupList),
  [Groups.FETCH_GROUP_LIST_WITH_EXTRA_DATA_SUCCESS]: (state, { payload }) =>
    withGroups(state, { status: 'SUCCESS', extra_data_status: 'SUCCESS', list: payload.results }),
  [Groups.FETCH_GROUP_LIST_WITH_EXTRA_DATA_FAILURE]: state => withGroups(state, { extra_data_status: 'ERROR' }),

  [Devices.FETCH_LIST_PROGRESS]: state => withDevices(state, { fullListStatus: 'PROGRESS', fulllist: [] }),
  [Devices.FETCH_LIST_SUCCESS]: (state, { payload }) =>
    withDevices(state, { fullListStatus: 'SUCCESS', fulllist: payload.results }),
  [Devices.FETCH_LIST_FAILURE]: state => withDevices(state, { fullListStatus: 'ERROR' }),
  [Devices.FETCH_LIST_RESET_STATE]: state => withDevices(state, { fullListStatus: 'INIT', fulllist: [] }),
  [Devices.FETCH_FQDG_DEVICE_LIST_PROGRESS]: state =>
    withDevices(state, { currentFQDGPathListStatus: 'PROGRESS', currentFQDGPathList: [] }),
  [Devices.FETCH_FQDG_DEVICE_LIST_SUCCESS]: (state, { payload }) =>
    withDevices(state, { currentFQDGPathListStatus: 'SUCCESS', currentFQDGPathList: payload.results }),
  [Devices.FETCH_FQDG_DEVICE_LIST_FAILURE]: state => withDevices(state, { currentFQDGPathListStatus: 'ERROR' }),
  [Devices.FETCH_FQDG_DEVICE_LIST_RESET_STATE]: state =>
    withDevices(state, { currentFQDGPathListStatus: 'INIT', currentFQDGPathList: [] }),

  [Merged.SET_SEARCH_TEXT_ASSET_LIST]: (state, { searchText }) => ({ ...state, searchText }),
  [Merged.SET_FQDG_PATH_ASSET_LIST]: (state, { fqDGPath }) => ({ ...state, currentFQDGPath: fqDGPath }),
  [Merged.MOVE_DEVICE_GROUP_TO_ASSET_LIST]: state => state,
  [Merged.ADD_DEVICE_TO_ASSET_LIST]: (state, { payload }) => addDevices(state, payload),
  [Merged.UPDATE_DEVICE_IN_ASSET_LIST]: (state, { payload }) => updateDevices(state, payload),
  [Merged.DELETE_DEVICE_FROM_ASSET_LIST]: (state, { deviceId }) => deleteDevice(state, deviceId),
  [Merged.ADD_GROUP_TO_ASSET_LIST]: (state, { addedGroupList }) => addGroups(state, addedGroupList),
  [Merged.UPDATE_GROUP_IN_ASSET_LIST]: (state, { updatedGroupList }) => updateGroups(state, updatedGroupList),
  [Merged.DELETE_GROUP_FROM_ASSET_LIST]: (state, { fqdgPathData }) => deleteGroups(state, fqdgPathData),
  [Merged.RESET_ASSET_LIST]: () => initialMergedState,
};

const isGiven = (given: readonly { id: unknown }[], { id }: { id: unknown }) =>
  given.some(node => String(node.id) === String(id));

/** These leave the rows alone: marks of a selection appear with the next change of view. */
const directChanges: Handlers = {
  [Merged.REFRESH_ASSET_LIST]: state => ({
    ...withGroups(withDevices(state, { fullListStatus: 'REFRESHING', currentFQDGPathListStatus: 'INIT' }), {
      status: 'REFRESHING',
    }),
    status: 'REFRESHING',
  }),
  [Merged.ADD_DEVICE_GROUP_TO_SELECTED_LIST]: (state, { moveDeviceGroup }) => ({
    ...state,
    selectedDeviceGroup: [
      ...moveDeviceGroup,
      ...state.selectedDeviceGroup.filter(node => !moveDeviceGroup.some(({ id }) => id === node.id)),
    ],
  }),
  [Merged.REMOVE_DEVICE_GROUP_FROM_SELECTED_LIST]: (state, { moveDeviceGroup }) => ({
    ...state,
    selectedDeviceGroup: state.selectedDeviceGroup.filter(node => !isGiven(moveDeviceGroup.slice(0, 1), node)),
  }),
  [Merged.REMOVE_ALL_DEVICES_GROUP_FROM_SELECTED_LIST]: state => ({ ...state, selectedDeviceGroup: [] }),
};

type AnyHandler = ((state: State, action: AssetListAction) => State) | undefined;

export const mergedAssetListReducer = (state: State = initialMergedState, action: { type: string }): State => {
  const own = action as AssetListAction;
  const direct = directChanges[own.type] as AnyHandler;
  if (direct) return direct(state, own);
  const change = changesBeforeRules[own.type] as AnyHandler;
  return change ? getUpdatedMergedAssetListState(change(state, own), own) : state;
};
