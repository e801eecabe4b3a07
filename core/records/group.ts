import type { AlertLevel, AssetType } from '@/core/records/device';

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
  /** Names an outside data source; "" and an empty list mean none. */
  ext_datasource?: string | string[] | null;
  /** When any of its sensors was last heard of, in seconds since 1970. */
  last_connected_ts?: number | null;
}
