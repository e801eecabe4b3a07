// What may be counted on in the records of sensors and groups, wherever they come from.
import { flag, id, list, text } from '@/core/api/shape';

const asset = {
  id,
  name: text,
  fq_dg_path: text,
  alert_level: text,
  asset_alert_level: text,
  sensor_alert_level: text,
  suborg_uuid: text,
  is_in_powertrain: flag,
};

export const deviceShape = {
  ...asset,
  description: text,
  provisioning_status: text,
  device_type: text,
  serial_number: text,
};
export const groupShape = { ...asset, device_ids: list(id), is_powertrain: flag, is_asset: flag };
