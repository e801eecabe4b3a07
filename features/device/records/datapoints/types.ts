import type { DatapointRecord } from '@/core/records/datapoint';
import type { FetchStatus } from '@/core/reducer';

export interface DatapointsRequest {
  slug: string;
  deviceId: number | string;
  /** Gas sensors have an order of their own. */
  deviceType?: string;
  vibration_analysis?: boolean;
}

/** Names of the broker's topics by datapoint id. */
export type DatapointTopics = Record<string, string>;

export enum VIEW_CONFIG_STATUS {
  INIT,
  FETCHING,
  READY,
  ERROR,
}

export enum LIVE_DATA_CONFIG_STATUS {
  INIT,
  FETCHING,
  READY,
  ERROR,
}

export interface ViewConfig {
  status: VIEW_CONFIG_STATUS;
  config?: unknown;
}

export interface LiveDataConfig {
  status: LIVE_DATA_CONFIG_STATUS;
  /** Empty until known. */
  topic?: string;
}

/** A datapoint's last value; one that the user set holds until a log-out. */
export interface ValueRecord {
  value?: unknown;
  userSet?: boolean;
}

/** Everything about the datapoints of one sensor, by datapoint id. */
export interface DatapointsState {
  status: FetchStatus;
  datapointConfigs: Readonly<Record<number, DatapointRecord>>;
  viewConfigs: Readonly<Record<number, ViewConfig>>;
  liveDataConfigs: Readonly<Record<number, LiveDataConfig>>;
  lastDataValue: Readonly<Record<number, ValueRecord>>;
  /** The sensor last asked for: answers about another one come too late. */
  requestedDeviceId?: number | string;
}
