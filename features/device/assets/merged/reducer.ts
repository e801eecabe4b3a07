import { reducerOf } from '@/core/reducer';
import { DeviceAndGroupListActions as Lists, MergedAssetListActions as Merged } from '../actions';
import { mergeDevices } from '../tree/nameOrder';
import type { DeviceRecord } from '@/core/records/device';
import type { DeviceGroupRecord } from '@/core/records/group';
import type { MergedAssetListState } from '../types';
import { addDevices, addGroups, deleteDevices, deleteGroups, updateDevices, updateGroups, withoutGone } from './edits';
import { initialMergedState } from './initialState';
import { refilter } from './rebuild';
import { getUpdatedMergedAssetListState } from './rules';

type State = MergedAssetListState;

const withDevices = (state: State, deviceList: Partial<State['deviceList']>): State => ({
  ...state,
  deviceList: { ...state.deviceList, ...deviceList },
});

const withGroups = (state: State, groupList: Partial<State['groupList']>): State => ({
  ...state,
  groupList: { ...state.groupList, ...groupList },
});

/** The answer with alert levels knows more than the plain one and wins, whichever comes first. */
const hasAlertLevels = ({ groupList: { status, extra_data_status } }: State) =>
  extra_data_status === 'SUCCESS' && status === 'SUCCESS';

/** During a refresh the last known levels count until new ones come. */
const withKnownLevels = (groups: readonly DeviceGroupRecord[], { groupList }: State): DeviceGroupRecord[] => {
  const known = new Map(groupList.list.map(group => [group.id, group]));
  return groups.map(group => {
    const before = known.get(group.id);
    if (!before) return group;
    const { alert_level, asset_alert_level, sensor_alert_level } = before;
    return { alert_level, asset_alert_level, sensor_alert_level, ...group };
  });
};

/**
 * Adds the sensors of a level to the known ones at once, so that edits which arrive before the groups find them. Once
 * the whole list has arrived, the rules compare the level with it instead.
 */
const knownWithLevel = ({ deviceList: { fullListStatus, cachedList } }: State, level: readonly DeviceRecord[]) =>
  fullListStatus === 'SUCCESS' ? cachedList : mergeDevices(cachedList, level);

export const mergedAssetListReducer = reducerOf(initialMergedState, on => {
  const settle: typeof on = (creators, change) =>
    on(creators, (state, action) => getUpdatedMergedAssetListState(change(state, action), action));

  settle(Lists.getGroupList, state =>
    withGroups(state, { status: 'PROGRESS', extra_data_status: 'PROGRESS', list: [] }),
  );
  settle(Lists.handleGroupListSuccess, (state, { payload }) =>
    hasAlertLevels(state)
      ? state
      : withGroups(state, { status: 'SUCCESS', list: withKnownLevels(payload.results, state) }),
  );
  // After a failed refresh the groups of before are still the best there are.
  settle(Lists.handleGroupListFailure, state =>
    state.groupList.status === 'SUCCESS' ? state : withGroups(state, { status: 'ERROR' }),
  );
  settle(Lists.resetGroupState, state => withGroups(state, initialMergedState.groupList));
  settle(Lists.handleGroupListWithExtraDataSuccess, (state, { payload }) =>
    withGroups(state, { status: 'SUCCESS', extra_data_status: 'SUCCESS', list: payload.results }),
  );
  settle(Lists.handleGroupListWithExtraDataFailure, state => withGroups(state, { extra_data_status: 'ERROR' }));

  settle(Lists.getDeviceList, state => withDevices(state, { fullListStatus: 'PROGRESS', fulllist: [] }));
  settle(Lists.handleDeviceListSuccess, (state, { payload }) =>
    withDevices(state, { fullListStatus: 'SUCCESS', fulllist: payload.results, cachedList: payload.results }),
  );
  settle(Lists.handleDeviceListFailure, state => withDevices(state, { fullListStatus: 'ERROR' }));
  settle(Lists.resetState, state => withDevices(state, { fullListStatus: 'INIT', fulllist: [] }));
  settle(Lists.getFQDGDeviceListProgress, state =>
    withDevices(state, { currentFQDGPathListStatus: 'PROGRESS', currentFQDGPathList: [] }),
  );
  settle(Lists.getFQDGDeviceListSuccess, (state, { payload: { results }, path }) => {
    const left = withoutGone(state, results, path);
    return withDevices(left, {
      currentFQDGPathListStatus: 'SUCCESS',
      currentFQDGPathList: results,
      cachedList: knownWithLevel(left, results),
    });
  });
  settle(Lists.getFQDGDeviceListFailure, state => withDevices(state, { currentFQDGPathListStatus: 'ERROR' }));
  settle(Lists.getFQDGDeviceListReset, state =>
    withDevices(state, { currentFQDGPathListStatus: 'INIT', currentFQDGPathList: [] }),
  );

  settle(Merged.assetListSetSearchText, (state, { searchText }) => ({ ...state, searchText }));
  settle(Merged.assetListSetCurrentFQDGPath, (state, { fqDGPath }) => ({ ...state, currentFQDGPath: fqDGPath }));
  settle(Merged.moveDeviceGroupToAssetList, state => state);
  settle(Merged.addDeviceInAssetList, (state, { payload }) => addDevices(state, payload));
  settle(Merged.updateDeviceInAssetList, (state, { payload }) => updateDevices(state, payload));
  settle(Merged.deleteDeviceFromAssetList, (state, { deviceId }) => deleteDevices(state, new Set([String(deviceId)])));
  settle(Merged.addGroupToListAction, (state, { addedGroupList }) => addGroups(state, addedGroupList));
  settle(Merged.updateGroupInList, (state, { updatedGroupList }) => updateGroups(state, updatedGroupList));
  settle(Merged.deleteGroupFromList, (state, { fqdgPathData }) => deleteGroups(state, fqdgPathData));
  settle(Merged.assetListReset, () => initialMergedState);

  on(Merged.assetListRefresh, state => ({
    ...withGroups(withDevices(state, { fullListStatus: 'REFRESHING', currentFQDGPathListStatus: 'INIT' }), {
      status: 'REFRESHING',
    }),
    status: 'REFRESHING',
  }));
  // A selection marks no rows by itself: the marks appear with the next change that computes them anew. It takes the
  // place of an earlier one, which else would come back once the newer asset is gone.
  on(Merged.addDeviceGroupToSelectedList, (state, { moveDeviceGroup }) => ({
    ...state,
    selectedDeviceGroup: moveDeviceGroup,
  }));
  on(Merged.removeDeviceGroupFromSelectedList, (state, { moveDeviceGroup }) => ({
    ...state,
    selectedDeviceGroup: state.selectedDeviceGroup.filter(({ id }) => String(id) !== String(moveDeviceGroup[0]?.id)),
  }));
  // Possible targets may stand first by now: this brings back the usual order.
  on(Merged.removeAllDevicesGroupFromSelectedList, state =>
    state.selectedDeviceGroup.length === 0 ? state : refilter({ ...state, selectedDeviceGroup: [] }),
  );
});
