/** Time in microseconds, value, and the fraction of a microsecond that sensors add. */
export type OscPoint = readonly [timestampUs: number, value: number, fraction: number];

export interface OscChartSensorData {
  index: number;
  type: string;
  dpid: number;
  sensor_name: string;
  plot_data: readonly OscPoint[];
}

/** Goes into every CSV file as it stands, in this order. */
export interface OscChartMetaData {
  sampling_frequency: number;
  unit: string;
  sensor_count: number;
  sensor_title: string;
  sensor_names: readonly string[];
  sensor_colors: readonly string[];
  isSingleValueSensor: boolean;
  normalOperationDelta?: number;
  timeUnit?: string;
  decimalScale?: number;
  isSnapShotData?: boolean;
  snapshotFilePath?: string;
}

export interface OscChartParams {
  sensorData: readonly OscChartSensorData[];
  metaData: OscChartMetaData;
}
