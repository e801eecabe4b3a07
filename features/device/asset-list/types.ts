import type { FetchStatus } from '@/core/reducer';

export type AlertLevel = 'ALERT_NONE' | 'ALERT_LOW' | 'ALERT_WARNING' | 'ALERT_ERROR' | 'ALERT_FATAL';

export type ProvisioningStatus =
  | 'PROVISIONED'
  | 'DE-PROVISIONED'
  | 'NEVER-PROVISIONED'
  | 'PROV-SERIAL-NUMBER-ATTACHED'
  | 'PROV-IN-PROGRESS'
  | 'PROV-CERTS-GENERATED'
  | 'PROV-FAILED'
  | 'PROV-INITIATED';

export type AssetType = 'powertrain' | 'prime_mover' | 'drive_train' | 'final_drive';

/** A sensor as the device service sends it; fields not named here are kept as they come. */
export interface DeviceRecord {
  id: number;
  name: string;
  description?: string;
  fq_dg_path: string;
  provisioning_status?: ProvisioningStatus;
  alert_level?: AlertLevel;
  asset_alert_level?: AlertLevel;
  sensor_alert_level?: AlertLevel;
  /** Seconds since 1970. */
  last_connected_ts?: number | null;
  suborg_uuid?: string;
  device_type?: string;
  device_profile_uuid?: string;
  serial_number?: string;
  firmware_version?: string;
  asset_type?: AssetType | null;
  /** Names an outside data source; "" and an empty list mean none. */
  ext_datasource?: string | string[] | null;
  is_in_powertrain?: boolean;
  batt_remaining?: number;
  network_details?: Record<string, unknown> | null;
  location?: { lat?: number | null; long?: number | null } | null;
}

/** A group of sensors as the device service sends it. */
export interface DeviceGroupRecord {
  id: number;
  name: string;
  fq_dg_path: string;
  device_ids?: (number | null)[];
  alert_level?: AlertLevel;
  asset_alert_level?: AlertLevel;
  sensor_alert_level?: AlertLevel;
  suborg_uuid?: string;
  is_powertrain?: boolean;
  is_in_powertrain?: boolean;
  is_asset?: boolean;
  asset_type?: AssetType | null;
  powertrain_id?: number | null;
}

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
