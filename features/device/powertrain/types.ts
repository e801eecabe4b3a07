// Powertrains as the device service sends and takes them.
import type { AssetType as MachinePart } from '@/core/records/device';

export type AssetType = Exclude<MachinePart, 'powertrain'>;

/** What opens the editor, and what its button "Save" will do. */
export type PowertrainMode = 'add' | 'copy' | 'edit';

export interface PowertrainAsset {
  id: number;
  name: string;
  serial_number: string;
  component_class: string;
  component_subclass: string;
  manufacturer: string;
  model: string;
  asset_type: AssetType;
  /** Place in the chain, from 1 on. */
  asset_seq_id: number;
  /** Names of the places that carry sensors. */
  mount_points: string[];
}

export interface OperatingHours {
  start: number;
  end: number;
  days: string[];
}

export interface CloudUpdateInterval {
  /** "Same as power" where the sensors report as they do on external power. */
  hour: number | string;
  minute: number;
  days: string[];
}

/** How the sensors of a powertrain work on battery. */
export interface PowertrainProfile {
  acc_g_range: number;
  /** Hours like "07:00", or "Same as power". */
  logging_interval_bat_fe: string[] | string;
  sampling_interval_bat_fe: string;
  operating_hours: OperatingHours;
  cloud_update_interval_bat_fe: CloudUpdateInterval;
}

export interface PowertrainResponse {
  powertrain_id: number;
  name: string;
  rpm_min: number;
  rpm_max: number;
  /** The speed is given, by hand or by a datapoint, rather than detected. */
  override_cpm: boolean;
  default_cpm: number | null;
  /** Null or -1 when there is none, like the datapoint below. */
  cpm_device_id: number | null;
  cpm_global_dpid: number | null;
  firmware_uuid: string;
  assets: PowertrainAsset[];
  profile_config_json: PowertrainProfile;
}

/** A model that components can be chosen from. */
export interface PowertrainCatalogComponent {
  class: string;
  subclass: string;
  manufacturer: string;
  model: string;
  mount_points: string[];
}

export interface ManualNBSType {
  name: string;
  min: string;
  max: string;
  xhz: string;
  path: string;
}

type NewAsset = Omit<PowertrainAsset, 'id'>;

export interface PowertrainObjectType {
  name: string;
  rpm_min: number;
  rpm_max: number;
  assets: NewAsset[];
  override_cpm: boolean;
  default_cpm?: number;
  cpm_device_id?: number;
  cpm_global_dpid?: number;
  fq_dg_path?: string;
}

export interface CreatePowertrainRequestType {
  powertrain: PowertrainObjectType;
  manual_nbs?: ManualNBSType[];
  additional_configs: {
    acc_g_range: string;
    logging_interval_bat_fe: string[];
    sampling_interval_bat_fe: string;
    firmware_uuid?: string;
    operating_hours: OperatingHours;
    cloud_update_interval_bat_fe: CloudUpdateInterval;
  };
}

/** Only what differs; a component without an id is new. */
export type EditPTAsset = Partial<PowertrainAsset> & {
  asset_seq_id: number;
  /** Which place of the new model takes over the sensor of which old one. */
  mount_pt_mapping?: Record<string, string>;
};

export interface EditPowertrainRequestObject {
  powertrain: Partial<Omit<PowertrainObjectType, 'assets' | 'default_cpm'>> & {
    default_cpm?: string;
    assets: EditPTAsset[];
  };
  manual_nbs?: ManualNBSType[];
  additional_configs: Partial<PowertrainProfile> & { firmware_uuid?: string };
}
