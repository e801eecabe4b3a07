// The spectra of one device at one event.
import { httpGet } from '@/core/http';
import type { ChartPoint } from '../chartTypes';
import type { LooseId } from '../types';
import { dataOfDevice, type EventOfDevice } from './dataOfDevice';

export interface EventDataRequest extends EventOfDevice {
  /** Without it the cloud takes the user's own unit. */
  unit?: string | null;
}

/** By datapoint id. */
export type EventSeries = Readonly<Record<string, { data: readonly ChartPoint[]; raw_dp_name: string }>>;

export interface EventDataAnswer {
  device_name: string;
  event_data: EventSeries;
}

/** For callers without a workflow: a failure is theirs to tell. */
export const fetchEventData = (slug: string, deviceID: LooseId, wanted: EventDataRequest): Promise<EventDataAnswer> =>
  httpGet(`orgs/${slug}/devices/${deviceID}/event_data`, {
    ...wanted,
    dpids: wanted.dpids.join(','),
    unit: wanted.unit || undefined,
  });

export const { ask: askForSpectra, watch: watchFetchVAEventDataSaga } = dataOfDevice(
  'FETCH_VA_EVENT_DATA',
  'fetching narrowband data',
  fetchEventData,
);
