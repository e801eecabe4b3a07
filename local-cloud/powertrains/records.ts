// Powertrains as the device service keeps and sends them.
export type Component = {
  /** Also the id of the component's group. */
  id: number;
  name: string;
  serial_number: string;
  component_class: string;
  component_subclass: string;
  manufacturer: string;
  model: string;
  asset_type: string;
  /**
   * Place within the powertrain: a component with 3 is listed between those with 2 and 4, whatever
   * the order in the request.
   */
  asset_seq_id: number;
  mount_points: string[];
};

export type Profile = {
  acc_g_range: number;
  logging_interval_bat_fe: string[] | string;
  sampling_interval_bat_fe: string;
  operating_hours: { start: number; end: number; days: string[] };
  cloud_update_interval_bat_fe: { hour: number | string; minute: number; days: string[] };
};

export type Powertrain = {
  powertrain_id: number;
  name: string;
  rpm_min: number;
  rpm_max: number;
  override_cpm: boolean;
  /**
   * Null while the speed comes from a datapoint. Then cpm_device_id and cpm_global_dpid name the
   * source, and a typed speed sets both of them to null.
   */
  default_cpm: number | null;
  cpm_device_id: number | null;
  cpm_global_dpid: number | null;
  firmware_uuid: string;
  assets: Component[];
  profile_config_json: Profile;
};
