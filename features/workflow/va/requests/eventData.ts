// The spectra of one device at one event.
import { recordOf } from '@/core/api/shape';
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
export const fetchEventData = async (
  slug: string,
  deviceID: LooseId,
  wanted: EventDataRequest,
): Promise<EventDataAnswer> => {
  const query = { ...wanted, dpids: wanted.dpids.join(','), unit: wanted.unit || undefined };
  const answer = await httpGet<EventDataAnswer>(`orgs/${slug}/devices/${deviceID}/event_data`, query);
  return { ...answer, event_data: recordOf(answer.event_data, {}) };
};

export const askForSpectra = dataOfDevice('FETCH_VA_EVENT_DATA', 'fetching narrowband data', fetchEventData);
