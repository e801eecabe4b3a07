// The three fetches answer in any order. After every change these rules say what the list's status is
// and whether the tree is drawn anew; the first that fits decides.
import { deepEqual } from '@/core/utils/deep';
import {
  DeviceListActionTypes as Devices,
  GroupListActionTypes as Groups,
  MergedAssetListActionTypes as Merged,
} from '../actionTypes';
import type { MergedAssetListState } from '../types';
import { addDevices } from './edits';
import { emptiedState, initialMergedState } from './initialState';
import { rebuildFrom, refilter } from './rebuild';

const viewChanges = new Set<string>([
  Merged.SET_FQDG_PATH_ASSET_LIST,
  Merged.SET_SEARCH_TEXT_ASSET_LIST,
  Merged.MOVE_DEVICE_GROUP_TO_ASSET_LIST,
]);

const listResets = new Set<string>([Devices.FETCH_LIST_RESET_STATE, Groups.FETCH_LIST_RESET_STATE]);

const levelOrGroupAnswers = new Set<string>([
  Devices.FETCH_FQDG_DEVICE_LIST_SUCCESS,
  Groups.FETCH_LIST_SUCCESS,
  Groups.FETCH_GROUP_LIST_WITH_EXTRA_DATA_SUCCESS,
]);

const areGroupsReady = ({ groupList }: MergedAssetListState) =>
  groupList.status === 'SUCCESS' || groupList.extra_data_status === 'SUCCESS';

/** Empties the list while everything is being read anew. */
const loading = (state: MergedAssetListState): MergedAssetListState => {
  const { fullListStatus, currentFQDGPathListStatus } = state.deviceList;
  return {
    ...emptiedState(state),
    status: 'PROGRESS',
    groupList: state.groupList,
    deviceList: { ...initialMergedState.deviceList, fullListStatus, currentFQDGPathListStatus },
  };
};

/** One level read again after the whole list: only sensors that really changed are drawn anew. */
const mergeLevel = (state: MergedAssetListState): MergedAssetListState => {
  const { cachedList, currentFQDGPathList } = state.deviceList;
  const known = new Map(cachedList.map(device => [device.id, device]));
  const changed = currentFQDGPathList.filter(device => !deepEqual(device, known.get(device.id)));
  console.debug(
    changed.length === 0
      ? 'Devices in current FQDG path are unchanged, skipping device list state update'
      : 'Devices in current FQDG path are changed, proceeding to device list state update',
  );
  return changed.length === 0 ? state : { ...addDevices(state, changed), status: 'SUCCESS' };
};

/**
 * The status after a single level has arrived. It doesn't end a refresh of the whole list, nor does it mend a failed
 * one.
 */
const statusOfPart = ({ deviceList: { fullListStatus } }: MergedAssetListState) =>
  fullListStatus === 'REFRESHING' || fullListStatus === 'ERROR' ? fullListStatus : 'PARTIAL_READY';

export const getUpdatedMergedAssetListState = (
  state: MergedAssetListState,
  action: { type: string },
): MergedAssetListState => {
  const { status, deviceList, groupList } = state;
  const isWholeListIn = deviceList.fullListStatus === 'SUCCESS';
  const isLevelIn = deviceList.currentFQDGPathListStatus === 'SUCCESS';

  if (viewChanges.has(action.type)) return refilter(state);
  if (listResets.has(action.type) && status !== 'INIT') return emptiedState(state);
  if (groupList.status === 'PROGRESS' && status !== 'PROGRESS') return loading(state);
  if ((groupList.status === 'ERROR' || deviceList.fullListStatus === 'ERROR') && status !== 'ERROR') {
    return { ...state, status: 'ERROR' };
  }
  if (areGroupsReady(state)) {
    if (!isWholeListIn && isLevelIn && levelOrGroupAnswers.has(action.type)) {
      console.debug('Device List is partial ready');
      return { ...rebuildFrom(state, deviceList.cachedList), status: statusOfPart(state) };
    }
    if (isWholeListIn && action.type === Devices.FETCH_FQDG_DEVICE_LIST_SUCCESS) return mergeLevel(state);
    if (isWholeListIn && (status !== 'SUCCESS' || action.type === Devices.FETCH_LIST_SUCCESS)) {
      return { ...rebuildFrom(state, deviceList.cachedList), status: 'SUCCESS' };
    }
  }
  const hasNewGroups =
    action.type === Groups.FETCH_GROUP_LIST_WITH_EXTRA_DATA_SUCCESS ||
    (action.type === Groups.FETCH_LIST_SUCCESS && status !== 'PROGRESS');
  if (hasNewGroups) {
    return rebuildFrom(state, deviceList.cachedList);
  }
  return state;
};
