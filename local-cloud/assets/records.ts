// Devices and groups as the device service sends them.
export type AlertLevel = 'ALERT_NONE' | 'ALERT_WARNING' | 'ALERT_ERROR' | 'ALERT_FATAL';

export type Device = {
  id: number;
  name: string;
  description: string;
  /** Path of the group that holds it, "" at the top. */
  fq_dg_path: string;
  provisioning_status: string;
  alert_level: AlertLevel;
  asset_alert_level: AlertLevel;
  sensor_alert_level: AlertLevel;
  last_connected_ts: number | null;
  next_connection_ts: number | null;
  suborg_uuid: string;
  device_type: string;
  device_type_uuid: string;
  device_profile_uuid: string;
  serial_number: string;
  firmware_version: string;
  asset_type: string | null;
  ext_datasource: string;
  is_in_powertrain: boolean;
  is_group: false;
  batt_remaining: number;
  network_details: Record<string, unknown>;
  location: { lat: number; long: number } | null;
};

export type Group = {
  id: number;
  name: string;
  /** The ids from the top group down to this one, joined by ".". */
  fq_dg_path: string;
  suborg_uuid: string;
  is_powertrain: boolean;
  is_asset: boolean;
  is_in_powertrain?: boolean;
  asset_type: string | null;
  powertrain_id?: number;
  /** Names the outside system that fills the group. */
  ext_datasource?: string;
};

export const parentPath = (path: string) => path.slice(0, Math.max(0, path.lastIndexOf('.')));
export const isBelow = (path: string, above: string) => path.startsWith(`${above}.`);
export const isAtOrBelow = (path: string, above: string) => path === above || isBelow(path, above);
/** A path, or a group's own id, names the group by its last step. */
export const groupIdOf = (pathOrId: string) => Number(pathOrId.slice(pathOrId.lastIndexOf('.') + 1));
