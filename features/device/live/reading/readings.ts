// The recordings of one read, from the sensor's documents to what the analysis takes.
import type { LiveModeSensorData } from '@/features/workflow/va/public';
import type { D2MResponse } from '@/framework/ble/public';
import { sensorEntriesOf, type SensorFormProfile } from '../profile';
import { isWithoutODR } from './readPlan';

interface ReadingSettings {
  /** From raw samples to the sensor's unit. */
  multiplier: number;
  /** microseconds */
  start_ts: number;
  packet_ts?: number;
  txn_id: number;
  sampling_freq: number;
  [field: string]: unknown;
}

export interface ReadingDocument extends D2MResponse {
  data: { dpid: number; ts?: number; value?: number; custom_settings: ReadingSettings; [field: string]: unknown };
}

/**
 * The samples of a recording start out as a promise, so a reading can be passed on before they are
 * complete. `scaledReadings` waits for them and gives a ResolvedReading.
 */
export interface Reading<Samples = Promise<Int16Array>> {
  jsonData: ReadingDocument;
  otherData: Samples;
}

export type ResolvedReading = Reading<Float64Array>;

/**
 * Mapping the Int16Array itself would give another Int16Array and cut off fractions: 3 × 0.25 has
 * to stay 0.75 and not become 0.
 */
const scaled = (samples: Int16Array, multiplier: number): Float64Array => {
  const values = new Float64Array(samples.length);
  for (let at = 0; at < samples.length; at += 1) values[at] = samples[at]! * multiplier;
  return values;
};

/** The samples in their sensor's unit. Fails where one recording can't be read. */
export const scaledReadings = (readings: readonly Reading[]): Promise<ResolvedReading[]> =>
  Promise.all(
    readings.map(async ({ jsonData, otherData }) => ({
      jsonData,
      otherData: scaled(await otherData, jsonData.data.custom_settings.multiplier),
    })),
  );

/**
 * Finds the name and rate of a recording by its dpid. A datapoint with neither its own rate nor a
 * common sampling frequency is passed over, and a dpid that nothing fits throws, so callers must
 * be ready for that.
 */
export const getSensorMetadata = (dpid: number, profile: SensorFormProfile, provisionState: string | undefined) => {
  for (const { config } of sensorEntriesOf(profile)) {
    for (const datapoint of config.datapoints) {
      const odr = datapoint.odr || config.common_properties.sampling_frequency;
      if (datapoint.dpid !== dpid || !odr) continue;
      const { name, datapoint_type } = datapoint;
      // A missing or zero count is taken as one reading.
      const found = { odr, noOfReadings: datapoint.no_of_readings || 1 };
      // Digits at the end of the name are cut off: "Sensor12" becomes "Sensor".
      if (provisionState === 'provisioned') return { ...found, sensorName: name.replace(/\d+$/, '') };
      const axis = /SNS_ACC_(.?)/.exec(datapoint_type);
      // SNS_ACC_X is named "X". With nothing after the last underscore the match is empty, and the
      // full name is used.
      if (axis) return { ...found, sensorName: axis[1] || name };
      if (isWithoutODR(datapoint)) return { ...found, sensorName: name };
    }
  }
  throw new Error(`DPID: ${dpid} not found in the profile!`);
};

/**
 * All records take the start of the first reading, so they line up as one event. An empty list
 * gives an empty list, since the first reading is looked up inside the map.
 */
export const toLiveModeSensorData = (
  readings: readonly ResolvedReading[],
  profile: SensorFormProfile,
  provisionState: string | undefined,
): LiveModeSensorData[] =>
  readings.map(({ jsonData, otherData }) => ({
    sensorData: otherData,
    sensorCustomSettings: jsonData.data.custom_settings,
    ...getSensorMetadata(jsonData.data.dpid, profile, provisionState),
    startTSus: readings[0]!.jsonData.data.custom_settings.start_ts,
  }));
