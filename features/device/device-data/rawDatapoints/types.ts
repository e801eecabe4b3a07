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

export interface RawDatapointsState {
  status: RawDeviceDatapointsStatus;
  datapointsList: readonly DeviceDatapoints[];
  /** The sensors last asked for. */
  deviceIdList: readonly number[];
  /** The organisation last asked for: answers about another one come too late. */
  slug?: string;
}
