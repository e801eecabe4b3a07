// The measurements of the chosen sensors in a window of time.
import { due, id, key, list, number, record, recordOf } from '@/core/api/shape';
import { failureText } from '@/core/utils/serverMessage';
import { httpPost } from '@/core/api/verbs';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import type { VADeviceDpidMap, VADeviceEvent } from '../types';
import { requestPrefix } from '../constants';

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

const name = `${requestPrefix}FETCH_VA_DEVICE_EVENTS`;

export const FetchVADeviceEventsActions = {
  fetchVADeviceEvents: action(`${name}_PROGRESS`, (slug: string, payload: DeviceEventsRequest) => ({ slug, payload })),
  fetchVADeviceEventsSuccess: action(`${name}_SUCCESS`, (response: DeviceEventsAnswer) => ({ response })),
  fetchVADeviceEventsFailure: action(`${name}_FAILURE`, (error: string) => ({ error })),
  resetFetchVADeviceEvents: action(`${name}_RESET`),
};
const Actions = FetchVADeviceEventsActions;

const found = { events: due(list(record({ event_id: key(id), dpids: due(list(number), []) })), []) };

const { ask } = question({
  asks: Actions.fetchVADeviceEvents,
  answers: Actions.fetchVADeviceEventsSuccess,
  fails: Actions.fetchVADeviceEventsFailure,
  send: async ({ slug, payload }): Promise<DeviceEventsAnswer> =>
    recordOf(await httpPost(`orgs/${slug}/device_events`, payload), found),
  tells: error => failureText(error, 'fetching device events'),
});

export const askForDeviceEvents = (slug: string, request: DeviceEventsRequest) =>
  ask(Actions.fetchVADeviceEvents(slug, request));
