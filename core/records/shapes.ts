// What may be counted on in the records that everybody reads, wherever they come from.
import { due, dueRecord, flag, id, key, list, record, type Shape, table, text } from '@/core/api/shape';
import { isRecord } from '@/core/utils/records';

const asset = {
  id: key(id),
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
  network_details: record({ cellular_section: record({ SIMS: list(record({})) }) }),
};
export const datapointShape = {
  dpid: key(id),
  dp_name: due(text, ''),
  datapoint_type: due(text, ''),
  sensor_type: due(text, ''),
  unit: text,
};
export const groupShape = { ...asset, device_ids: list(id), is_powertrain: flag, is_asset: flag };
/** A deletion may name a group by its path alone. */
export const goneGroupShape = { fq_dg_path: key(text) };

// By name and path the asset list is ordered, searched and nested. A message about a known record may leave them out.
const listed = { name: due(text, ''), fq_dg_path: due(text, '') };
export const listedDeviceShape = { ...deviceShape, ...listed };
export const listedGroupShape = { ...groupShape, ...listed };

export const alarmShape = {
  alarm_id: key(id),
  name: due(text, ''),
  severity: due(text, ''),
  device_ids: due(list(id), []),
  event_ids: due(list(id), []),
  redirect_url_type: text,
  redirect_url: text,
};

// A save takes a schedule without a day for one that was never set, and leaves it out.
const schedule = dueRecord({ days: due(list(text), []) });
/** How one sensor of a unit measures. */
export const sensorSettingsShape = dueRecord({
  common_properties: dueRecord({}),
  datapoints: due(list(record({})), []),
});
const sensorEntry = record({ port: due(text, ''), config: sensorSettingsShape });

export const profileShape = {
  profile_objects: dueRecord({
    cloud_configuration: dueRecord({
      operating_hours: schedule,
      cloud_update_interval_bat_fe: schedule,
      cloud_update_interval_pwr_fe: schedule,
    }),
    sensor_configuration: due(list(sensorEntry), []),
  }),
};

/** A recording of vibration names its peak in a record; other readings are a time and a value. */
const reading: Shape = value =>
  Array.isArray(value) && (value.length === 2 || isRecord(value[2])) ? value : undefined;

export const readingsShape = { data: table(list(reading)), recent: record({}) };
