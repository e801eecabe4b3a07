// How a sensor measures, logs and sends, as the cloud keeps it. Fields that aren't named here, at any level,
// pass through a change untouched and in their order.

import { isRecord } from '@/core/utils/records';

/** The sensor ports that a profile may hold. */
export const SensorTypes = {
  STRUCTURE_BORNE_MICROPHONE: 'SNS_MIC_STRUCT_BORNE',
  SURFACE_TEMPERATURE: 'SNS_TEMP_SURFACE',
  HUMIDITY: 'SNS_HUMIDITY',
  ENVIRONMENT_TEMPERATURE: 'SNS_TEMP_ENV',
  AIRBORNE_MICROPHONE: 'SNS_MIC_AIRBORNE',
  ACCELEROMETER: 'SNS_ACCELEROMETER',
  ANALOG: 'SNS_ANALOG',
  DIGITAL: 'SNS_DIGITAL',
  NA: 'NA',
} as const;

/** Some services send whole numbers as texts. */
type NumberOrText = number | string;

/** "Mon" to "Sun". */
type DayText = string;

export interface OperatingHours {
  start: NumberOrText;
  end: NumberOrText;
  days: readonly DayText[];
}

/** Once a day; an hour "Same as power" follows the other schedule. */
interface BatteryUpdateInterval {
  hour: NumberOrText;
  minute?: NumberOrText;
  days: readonly DayText[];
}

/** Every few hours; "Same as battery" follows the other schedule. */
interface PowerUpdateInterval {
  hour_interval: NumberOrText;
  days: readonly DayText[];
}

export interface CloudConfiguration {
  operating_hours: OperatingHours;
  cloud_update_interval_bat_fe: BatteryUpdateInterval;
  cloud_update_interval_pwr_fe: PowerUpdateInterval;
}

export interface ProfileDatapoint {
  datapoint_type: string;
  name: string;
  /** Output data rate in Hz. */
  odr?: NumberOrText;
  enable?: boolean;
  no_of_readings?: number;
}

export interface SensorCommonProperties {
  acc_g_range?: NumberOrText;
  samples_count?: NumberOrText;
  /** Hz. */
  sampling_frequency?: NumberOrText;
  /** Hours like "08:00" for vibration, an interval like "Every 1 hr" for slow values, or "Same as power". */
  logging_interval_bat_fe?: string | readonly string[];
  logging_interval_pwr_fe?: string;
  sampling_interval_bat_fe?: string;
  sampling_interval_pwr_fe?: string;
}

/** A port that is listed is switched on. */
export interface SensorConfigurationEntry {
  port: string;
  config: {
    common_properties: SensorCommonProperties;
    datapoints: readonly ProfileDatapoint[];
  };
}

export interface DeviceProfileRecord {
  profile_objects: {
    cloud_configuration: CloudConfiguration;
    sensor_configuration: readonly SensorConfigurationEntry[];
  };
  /** Kept by the cloud, never sent back. */
  revision?: unknown;
  sha?: unknown;
}

/** Without settings an answer would pass for a sensor that measures nothing, and the next save would make it so. */
export const holdsSettings = (answer: unknown): boolean => isRecord(answer) && isRecord(answer.profile_objects);

/** What a save sends. */
export type DeviceProfileUpdateObject = Omit<DeviceProfileRecord, 'revision' | 'sha'>;

export const getCurrentSensorDataFromProfile = (
  profile: DeviceProfileRecord | undefined,
  port: string,
): SensorConfigurationEntry | undefined =>
  profile?.profile_objects.sensor_configuration.find(entry => entry.port === port);

export const isCurrentSensorIsAvailbleInProfile = (profile: DeviceProfileRecord | undefined, port: string): boolean =>
  getCurrentSensorDataFromProfile(profile, port) !== undefined;

// The cloud keeps the narrowbands itself and refuses a save that names them.
const isNarrowband = ({ port }: SensorConfigurationEntry) => port.startsWith('SNS_NARROWBAND');

/** A schedule that nobody has set stands in the record as one without days: sent, it would mean "never". */
const isUnset = (schedule: unknown) =>
  isRecord(schedule) && Object.keys(schedule).join() === 'days' && (schedule.days as DayText[]).length === 0;

export const removeNotRequiredKeys = (profile: DeviceProfileRecord): DeviceProfileUpdateObject => {
  const { revision: _revision, sha: _sha, ...sent } = profile;
  const { cloud_configuration: cloud, sensor_configuration: sensors } = sent.profile_objects;
  const set = Object.entries(cloud).filter(([, schedule]) => !isUnset(schedule));
  return {
    ...sent,
    profile_objects: {
      ...sent.profile_objects,
      cloud_configuration: Object.fromEntries(set) as unknown as CloudConfiguration,
      sensor_configuration: sensors.filter(entry => !isNarrowband(entry)),
    },
  };
};
