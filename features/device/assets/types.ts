import type { DeviceRecord } from '@/core/records/device';
import type { DeviceGroupRecord } from '@/core/records/group';
import type { FetchStatus } from '@/core/reducer';

interface NodePlace {
  level: number;
  /** Id of the group that holds the node; -1 at the top and where that group is unknown. */
  head_id: string | -1;
  /** Set only while something is selected to be moved: whether it may go here. */
  moveEnabled?: boolean;
}

export type GroupNode = Omit<DeviceGroupRecord, 'id'> & NodePlace & { id: string; group_id: string; is_group: true };
export type DeviceNode = DeviceRecord & NodePlace & { group_id?: undefined; is_group: false };
export type AssetListNode = GroupNode | DeviceNode;

export interface ListAnswer<Entry> {
  results: Entry[];
}

export interface MergedAssetListState {
  status: FetchStatus | 'PARTIAL_READY' | 'REFRESHING';
  deviceList: {
    fullListStatus: FetchStatus | 'REFRESHING';
    fulllist: readonly DeviceRecord[];
    /** Every known sensor: the last answers with all later edits applied. */
    cachedList: readonly DeviceRecord[];
    currentFQDGPathListStatus: FetchStatus;
    currentFQDGPathList: readonly DeviceRecord[];
  };
  groupList: {
    status: FetchStatus | 'REFRESHING';
    extra_data_status: FetchStatus;
    list: readonly DeviceGroupRecord[];
  };
  mergedDeviceAndGroupList: readonly AssetListNode[];
  currentMergedDeviceAndGroupList: readonly AssetListNode[];
  searchText: string;
  currentFQDGPath: string;
  selectedDeviceGroup: readonly AssetListNode[];
}
