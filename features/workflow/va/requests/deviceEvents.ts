// The measurements of the chosen sensors in a window of time.
import { call, put } from 'typed-redux-saga';
import { listOf } from '@/core/api/shape';
import { failureText, httpPost } from '@/core/http';
import { action } from '@/core/sagas/operation';
import type { VADeviceDpidMap, VADeviceEvent } from '../types';
import { answerLatest, answerOf, newRequestId, prefix, tellAndFail } from './answering';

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
  fetchVADeviceEvents: action(`${name}_PROGRESS`, (slug: string, payload: DeviceEventsRequest, requestId?: number) => ({
    slug,
    payload,
    requestId,
  })),
  fetchVADeviceEventsSuccess: action(`${name}_SUCCESS`, (response: DeviceEventsAnswer, requestId?: number) => ({
    response,
    requestId,
  })),
  fetchVADeviceEventsFailure: action(`${name}_FAILURE`, (error: string, requestId?: number) => ({ error, requestId })),
  resetFetchVADeviceEvents: action(`${name}_RESET`),
};
const Actions = FetchVADeviceEventsActions;

const postQuestion = async (slug: string, body: DeviceEventsRequest): Promise<DeviceEventsAnswer> => {
  const { events } = await httpPost<{ events?: unknown }>(`orgs/${slug}/device_events`, body);
  return { events: listOf(events, {}) };
};

type Request = ReturnType<typeof Actions.fetchVADeviceEvents>;

function* fetchEvents({ slug, payload, requestId }: Request) {
  yield* put(Actions.fetchVADeviceEventsSuccess(yield* call(postQuestion, slug, payload), requestId));
}

const activity = 'fetching device events';

export const watchFetchVADeviceEventsSaga = answerLatest(Actions.fetchVADeviceEvents, fetchEvents, {
  onError: tellAndFail(activity, (error, { requestId }: Request) =>
    Actions.fetchVADeviceEventsFailure(failureText(error, activity), requestId),
  ),
});

/** Only the newest request is served. Whoever was overtaken by another question asks again. */
export function* askForDeviceEvents(slug: string, request: DeviceEventsRequest) {
  while (true) {
    const requestId = newRequestId();
    yield* put(Actions.fetchVADeviceEvents(slug, request, requestId));
    const answer = yield* answerOf([Actions.fetchVADeviceEventsSuccess, Actions.fetchVADeviceEventsFailure]);
    if (answer.requestId === requestId) return answer;
  }
}
