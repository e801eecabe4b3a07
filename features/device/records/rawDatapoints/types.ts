import type { DatapointRecord } from '@/core/records/datapoint';

export enum RawDeviceDatapointsStatus {
  INIT,
  FETCHING,
  READY,
  ERROR,
}

export interface DeviceDatapoints {
  device_id: number;
  datapoints: DatapointRecord[];
}

export interface RawDeviceDatapointsAPIResponse {
  datapoints: readonly DeviceDatapoints[];
}

export interface RawDatapointsRequest {
  slug: string;
  deviceIds: readonly number[];
}

export interface RawDatapointsState {
  status: RawDeviceDatapointsStatus;
  datapointsList: readonly DeviceDatapoints[];
  /** The sensors last asked for. */
  deviceIdList: readonly number[];
  /** What was asked for last: answers to anything before come too late. */
  request?: RawDatapointsRequest;
}
