/*
 * Builds the paths and queries for exports, events and users, and returns the promise of each GET.
 * Nothing is caught here, so a failed request rejects to the caller.
 */
import { httpGet } from '@/core/http';
import type { EventsRequest, ExportDeviceDataType } from './types';

/** An export of events is one of the sensor's, whatever the datapoint. */
const exportPath = ({ slug, device_id, dp_id, dateOrEvent }: ExportDeviceDataType) => {
  const device = `orgs/${slug}/devices/${device_id}`;
  // Events are checked first, so dp_id has no effect on their path.
  if (dateOrEvent === 'event') return `${device}/events/export`;
  return dp_id ? `${device}/datapoints/${dp_id}/export` : `${device}/export`;
};

export const requestExport = (request: ExportDeviceDataType): Promise<unknown> => {
  // The default gives an empty event_ids instead of a failing join.
  const { start, end, email, timezone, dateOrEvent, selectedEventList = [] } = request;
  return httpGet(exportPath(request), {
    start,
    end,
    ...(dateOrEvent === 'event' && { event_ids: selectedEventList.join(',') }),
    ...(email !== '' && { email }),
    timezone,
  });
};

export const getEvents = (request: EventsRequest): Promise<unknown> => {
  const { slug, device_id, vibrationAnalysis, dpids = [], start, end, timezone } = request;
  // A vibration request goes by datapoint, with 4 and 5 sent as "4,5"; any other goes by period.
  const query = vibrationAnalysis ? { timezone, dpids: dpids.join(',') } : { start, end, timezone };
  return httpGet(`orgs/${slug}/devices/${device_id}/events`, query);
};

export const getUsers = (slug: string): Promise<{ results: unknown[] }> => httpGet(`orgs/${slug}/users`);
