// The measurements of the chosen sensors in a window of time.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { listOf } from '@/core/api/shape';
import { failureText, httpPost } from '@/core/http';
import { action } from '@/core/sagas/operation';
import type { VADeviceDpidMap, VADeviceEvent } from '../types';
import { askedByCall, prefix, tellAndFail } from './answering';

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

const postQuestion = async (slug: string, body: DeviceEventsRequest): Promise<DeviceEventsAnswer> => {
  const { events } = await httpPost<{ events?: unknown }>(`orgs/${slug}/device_events`, body);
  return { events: listOf(events, {}) };
};

type Request = ReturnType<typeof Actions.fetchVADeviceEvents>;

function* fetchEvents(request: Request): SagaGenerator<DeviceEventsAnswer> {
  yield* put(request);
  const answer = yield* call(postQuestion, request.slug, request.payload);
  yield* put(Actions.fetchVADeviceEventsSuccess(answer));
  return answer;
}

const activity = 'fetching device events';

const askForEvents = askedByCall(fetchEvents, {
  onError: tellAndFail<Request>(activity, error => Actions.fetchVADeviceEventsFailure(failureText(error, activity))),
});

export const askForDeviceEvents = (slug: string, request: DeviceEventsRequest) =>
  askForEvents(Actions.fetchVADeviceEvents(slug, request));
