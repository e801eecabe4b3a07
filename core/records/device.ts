// A sensor as the cloud keeps it, and the words that its fields may hold.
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
  next_connection_ts?: number | null;
  suborg_uuid?: string;
  device_type?: string;
  /** Must be that of the unit which is attached. */
  device_type_uuid?: string;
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
