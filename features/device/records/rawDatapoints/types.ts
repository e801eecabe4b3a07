import type { DatapointRecord } from '@/core/records/datapoint';

export interface DeviceDatapoints {
  device_id: number;
  datapoints: DatapointRecord[];
}

export interface RawDeviceDatapointsAPIResponse {
  datapoints: readonly DeviceDatapoints[];
}
