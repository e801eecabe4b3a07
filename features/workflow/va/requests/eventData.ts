// The spectra of one device at one event.
import { httpGet } from '@/core/api/verbs';
import type { LooseId } from '../types';
import { dataOfDevice, type EventOfDevice } from './dataOfDevice';
import { type EventSeries, eventSeriesOf } from './eventSeries';

export interface EventDataRequest extends EventOfDevice {
  /** Without it the cloud takes the unit that it keeps for the user. */
  unit?: string | null;
}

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
  return eventSeriesOf(await httpGet(`orgs/${slug}/devices/${deviceID}/event_data`, query), 'event_data');
};

export const askForSpectra = dataOfDevice('FETCH_VA_EVENT_DATA', 'fetching narrowband data', fetchEventData);
