import type { DatapointRecord } from '@/core/records/datapoint';
import type { DeviceRecord } from '@/core/records/device';

export interface Aggregation {
  type?: string;
  /** How many units of `span` make one step of time. */
  duration?: number;
  span?: string;
}

export interface QueriedDevice {
  deviceId: number;
  datapoints: readonly { dpid: number; aggregation?: Aggregation }[];
}

export interface RawDataWidgetQuery {
  /** "device" is the only one that the phone runs. */
  type?: string;
  data?: {
    devices: readonly QueriedDevice[];
    duration?: { count: number; unit: string };
    recordCount?: number;
  };
}

/** Times in microseconds. */
export type TimedValue = readonly [timeUs: number | string, value: number | string | null];

export type NamedSensor = Pick<DeviceRecord, 'id' | 'name'>;

/** The readings of one datapoint. Device and datapoint are missing where their lists could not be loaded. */
export interface RawDataSeries {
  device?: NamedSensor;
  datapoint?: DatapointRecord;
  data: readonly TimedValue[];
}
