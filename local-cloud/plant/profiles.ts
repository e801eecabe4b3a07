// How each sensor is set up. A profile is built when somebody asks for it and kept only once it was changed.
import { inWorld } from '../core/world';
import { axes, kindsOfPort, type Kind } from './kinds';

/**
 * Only the name is certain. entryFor also puts dpid, odr, enable and filter in, which the index
 * signature lets through as unknown, so narrow them before use.
 */
export type ProfileDatapoint = { name: string; datapoint_type?: string; [other: string]: unknown };

/**
 * Sensor type and datapoints sit inside config, while the port stands beside it.
 */
export type SensorEntry = {
  port: string;
  config: { common_properties: Record<string, unknown>; datapoints: ProfileDatapoint[]; sensor_type?: string };
  [other: string]: unknown;
};

/**
 * The uuid is the key under which a changed profile is kept, so an edited copy must carry it on.
 */
export type Profile = {
  uuid: string;
  revision: number;
  sha: string;
  compatible_device_type: string;
  profile_objects: {
    cloud_configuration: Record<string, unknown>;
    sensor_configuration: SensorEntry[];
    [other: string]: unknown;
  };
  [other: string]: unknown;
};

type Sensor = { id: number; device_type: string; device_profile_uuid: string };

/**
 * The last two digits are the kind's number: humidity (16) of sensor 12 becomes 1216. Numbers must
 * stay below 50, because the narrowbands take 50 to 64 of the same hundred.
 */
export const dpidOf = (sensorId: number, { number }: Kind) => sensorId * 100 + number;

/** Which way the X, Y and Z axes of a sensor face: every fifth one is mounted on its side. */
const directionsOf = (id: number) =>
  id % 5 === 0 ? ['Horizontal', 'Axial', 'Vertical'] : ['Axial', 'Horizontal', 'Vertical'];

/**
 * The first letter of an accelerometer's name finds its direction. For 'X 3200', sensor 11 gives
 * 'Axial 3200', while sensor 10, mounted on its side, gives 'Horizontal 3200'. Other kinds keep
 * their name.
 */
const nameFor = (id: number, { name, port, odr }: Kind) =>
  port === 'SNS_ACCELEROMETER' ? `${directionsOf(id)[axes.indexOf(name.charAt(0))]} ${odr}` : name;

const vibrationSchedule = {
  logging_interval_bat_fe: ['08:00', '16:00'],
  logging_interval_pwr_fe: 'Every 1 hr',
  sampling_interval_bat_fe: 'Every 1 hr',
  sampling_interval_pwr_fe: 'Every 15 min',
};
const slowSchedule = {
  logging_interval_bat_fe: 'Every 1 hr',
  logging_interval_pwr_fe: 'Every 15 min',
  sampling_interval_bat_fe: 'Every 30 min',
  sampling_interval_pwr_fe: 'Every 5 min',
};

/**
 * Looked up by port. A port that is absent here gets slowSchedule instead.
 */
const ownProperties: Record<string, Record<string, unknown>> = {
  SNS_ACCELEROMETER: { sync_tach: true, acc_g_range: 16, samples_count: 4096, ...vibrationSchedule },
  SNS_MIC_STRUCT_BORNE: { samples_count: 4096, sampling_frequency: 80_000, ...vibrationSchedule },
};

/**
 * A port that no kind names still yields an entry: its datapoints are empty and its sensor type is
 * the port's name in lower case. The common properties are spread into a new object, so that a
 * change to one profile doesn't reach the shared schedules.
 */
export function entryFor(sensorId: number, port: string): SensorEntry {
  const measured = kindsOfPort(port);
  return {
    sensor_module_id: `${sensorId}-${port}`,
    port,
    calibration: null,
    config: {
      sensor_type: measured[0]?.sensor ?? port.toLowerCase(),
      common_properties: { ...(ownProperties[port] ?? slowSchedule) },
      datapoints: measured.map(kind => ({
        dpid: dpidOf(sensorId, kind),
        name: nameFor(sensorId, kind),
        datapoint_type: kind.type,
        ...(kind.odr !== undefined && { odr: kind.odr, no_of_readings: kind.odr > 1000 ? 3 : 1 }),
        enable: kind.odr !== 400,
        filter: null,
      })),
    },
  };
}

/**
 * The id equals that of the first band on the X axis in narrowbandsOf: 1250 for sensor 12.
 */
const narrowbandEntry = (sensorId: number): SensorEntry => ({
  port: 'SNS_NARROWBAND_1',
  config: { common_properties: {}, datapoints: [{ dpid: sensorId * 100 + 50, name: '1X, X', source: 'cloud' }] },
});

const environment = ['SNS_TEMP_SURFACE', 'SNS_TEMP_ENV', 'SNS_HUMIDITY'];

/** Most sensors measure alike; see the table in the documentation for those that don't. */
function portsOf(id: number): string[] {
  // The last digit of the id decides: 13 has just the accelerometer, 14 adds the surface
  // temperature, 16 adds both microphones.
  if (id % 10 === 3) return ['SNS_ACCELEROMETER'];
  if (id % 10 === 4) return ['SNS_ACCELEROMETER', 'SNS_TEMP_SURFACE'];
  if (id % 10 === 6) return ['SNS_ACCELEROMETER', ...environment, 'SNS_MIC_STRUCT_BORNE', 'SNS_MIC_AIRBORNE'];
  return ['SNS_ACCELEROMETER', ...environment];
}

const week = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];

/**
 * The hour and the hour interval are numbers in one case and text in the other, so a reader has to
 * accept both.
 */
const cloudConfiguration = (followsPower: boolean) => ({
  modem: { keep_alive_s: 120, band: null },
  operating_hours: { start: 6, end: 22, days: week.slice(0, 5) },
  cloud_update_interval_bat_fe: followsPower
    ? { hour: 'Same as power', minute: 0, days: [] }
    : { hour: 8, minute: 30, days: week.slice(0, 5) },
  cloud_update_interval_pwr_fe: { hour_interval: followsPower ? '6' : 4, days: week },
});

/**
 * Copies the entry level by level and puts the two battery intervals last, so that they win over
 * the schedule's own. The intervals for external power stay as they were.
 */
const followPower = (entry: SensorEntry): SensorEntry => {
  const { common_properties: common } = entry.config;
  const following = { logging_interval_bat_fe: 'Same as power', sampling_interval_bat_fe: 'Same as power' };
  return { ...entry, config: { ...entry.config, common_properties: { ...common, ...following } } };
};

/**
 * Follows from the sensor alone, so building twice gives equal but separate objects. Ids ending in
 * 7 take their battery schedule from the power one. The narrowband entry is added after that step
 * and keeps its empty properties.
 */
function build({ id, device_type, device_profile_uuid }: Sensor): Profile {
  const followsPower = id % 10 === 7;
  const entries = portsOf(id).map(port => entryFor(id, port));
  return {
    uuid: device_profile_uuid,
    name: `Profile of sensor ${id}`,
    compatible_device_type: device_type,
    revision: 1,
    profile_objects: {
      version: '2.1',
      cloud_configuration: cloudConfiguration(followsPower),
      alert_configuration: { muted: false, rules: null },
      sensor_configuration: [...(followsPower ? entries.map(followPower) : entries), narrowbandEntry(id)],
    },
    sha: `r1-${id}`,
    remark: null,
  };
}

/**
 * Keyed by the profile's uuid, not by the sensor's id.
 */
const changed = inWorld(() => new Map<string, Profile>());

/**
 * A kept profile is handed out as the stored object itself, a built one as a fresh object. Changes
 * to a built one are lost unless keepProfile gets it.
 */
export const profileOf = (sensor: Sensor): Profile => changed().get(sensor.device_profile_uuid) ?? build(sensor);

/**
 * Replaces what was kept under the same uuid. That uuid must match the sensor's
 * device_profile_uuid, or profileOf goes on building the unchanged profile.
 */
export const keepProfile = (profile: Profile) => void changed().set(profile.uuid, profile);
