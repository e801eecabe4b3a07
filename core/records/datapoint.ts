// One quantity that a sensor measures, as the device service describes it.

/** A chart or table that the cloud keeps for a sensor, with the datapoints that it shows. */
export interface DeviceWidgetSetting {
  settings: {
    widget_type: string;
    /** False hides the datapoints' chart. */
    show: boolean;
    datapoint_ids: number[];
  };
}

/** Fields not named here are kept as they come. */
export interface DatapointRecord {
  dpid: number;
  dp_name: string;
  /** Upper case, such as "SNS_TEMP_SURFACE": the same quantity has the same type on every sensor. */
  datapoint_type: string;
  /** Lower case: the family of quantities, such as "sns_temperature". */
  sensor_type: string;
  unit?: string;
  /** "string" marks texts. */
  datatype?: string;
  /** It streams its values over the broker. */
  is_live?: boolean;
  /** Output data rate in Hz. */
  odr?: number;
  /** Where it stands among its sensor's datapoints, from 1. */
  sequence_id?: number;
  is_ordered?: boolean;
  widget_settings?: DeviceWidgetSetting;
}

/** A value with its time in microseconds, or a recording of which the third element gives the peak. */
export type DatapointReading =
  | [readingUs: number | string, value: number | string]
  | [first: unknown, readingUs: number | string, record: { peak_amplitude: number; frequency_at_peak_amp?: number }];

/** A recording of vibration counts by its peak. */
export const timedValueOf = (
  reading: DatapointReading,
): readonly [readingUs: number | string, value: number | string] =>
  reading.length === 3 ? [reading[1], reading[2].peak_amplitude] : reading;

/** Readings by datapoint id, newest first; a datapoint without any may be missing. */
export interface HistoricalDataResponse {
  data?: Record<string, DatapointReading[]>;
  recent?: Record<string, unknown>;
}
