// The profile as sensors themselves keep it. The cloud's own form of it belongs to the sensor settings.

export interface SensorFormDatapoint {
  dpid: number;
  name: string;
  datapoint_type: string;
  odr?: number;
  enable?: boolean;
  no_of_readings?: number;
  /** Of the energy port: whose recordings it is computed from. */
  raw_dpid?: readonly number[];
  [field: string]: unknown;
}

export interface SensorFormEntry {
  port: string;
  config: {
    sensor_type?: string;
    datapoints: readonly SensorFormDatapoint[];
    common_properties: {
      samples_count?: number;
      sampling_frequency?: number;
      fmin?: number;
      fmax?: number;
      [field: string]: unknown;
    };
  };
}

export interface SensorFormProfile {
  profile_objects?: { cloud_config?: object; sensor_config?: readonly SensorFormEntry[] };
  [field: string]: unknown;
}

export const otherAllowedSensorPorts: readonly string[] = [
  'SNS_TEMP_SURFACE',
  'SNS_HUMIDITY',
  'SNS_TEMP_ENV',
  'SNS_MIC_AIRBORNE',
  'SNS_MIC_STRUCT_BORNE',
  'SNS_AI',
];
export const bulkDataSensorPortsInOtherAllowedSensors: readonly string[] = ['SNS_MIC_STRUCT_BORNE'];
export const accelerometerPorts: readonly string[] = ['SNS_ACCELEROMETER'];
export const tvePort = 'SNS_TOTAL_VIBRATION_ENERGY';
/** The profile has no energy port. */
export const noTVEPortDpid = -1;

export const sensorEntriesOf = (profile: SensorFormProfile): readonly SensorFormEntry[] =>
  profile.profile_objects?.sensor_config ?? [];
