// The measurements of the chosen sensors in a window of time.
import { listOf } from '@/core/api/shape';
import { failureText, httpPost } from '@/core/http';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import type { VADeviceDpidMap, VADeviceEvent } from '../types';
import { prefix } from './answering';

export interface DeviceEventsRequest {
  device_dpid_map: readonly VADeviceDpidMap[];
  start: number;
  end: number;
  /** Both only to ask who else recorded one event. */
  event_id?: number;
  nb_dpid?: number;
}

export interface DeviceEventsAnswer {
  events: readonly VADeviceEvent[];
}

const name = `${prefix}FETCH_VA_DEVICE_EVENTS`;

export const FetchVADeviceEventsActions = {
  fetchVADeviceEvents: action(`${name}_PROGRESS`, (slug: string, payload: DeviceEventsRequest) => ({ slug, payload })),
  fetchVADeviceEventsSuccess: action(`${name}_SUCCESS`, (response: DeviceEventsAnswer) => ({ response })),
  fetchVADeviceEventsFailure: action(`${name}_FAILURE`, (error: string) => ({ error })),
  resetFetchVADeviceEvents: action(`${name}_RESET`),
};
const Actions = FetchVADeviceEventsActions;

const events = question({
  asks: Actions.fetchVADeviceEvents,
  answers: Actions.fetchVADeviceEventsSuccess,
  fails: Actions.fetchVADeviceEventsFailure,
  send: async ({ slug, payload }): Promise<DeviceEventsAnswer> => {
    const answer = await httpPost<{ events?: unknown }>(`orgs/${slug}/device_events`, payload);
    return { events: listOf(answer.events, {}) };
  },
  tells: error => failureText(error, 'fetching device events'),
});

export const askForDeviceEvents = (slug: string, request: DeviceEventsRequest) =>
  events.ask(Actions.fetchVADeviceEvents(slug, request));
