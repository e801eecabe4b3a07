// The measurements of the chosen sensors in a window of time.
import { call, put } from 'typed-redux-saga';
import { failureText, httpPost } from '@/core/http';
import { action } from '@/core/sagas/operation';
import type { VADeviceDpidMap, VADeviceEvent } from '../types';
import { answerLatest, prefix, tellAndFail } from './answering';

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

const postQuestion = (slug: string, body: DeviceEventsRequest) =>
  httpPost<DeviceEventsAnswer>(`orgs/${slug}/device_events`, body);

function* fetchEvents({ slug, payload }: ReturnType<typeof Actions.fetchVADeviceEvents>) {
  yield* put(Actions.fetchVADeviceEventsSuccess(yield* call(postQuestion, slug, payload)));
}

const activity = 'fetching device events';

export const watchFetchVADeviceEventsSaga = answerLatest(Actions.fetchVADeviceEvents, fetchEvents, {
  onError: tellAndFail(activity, error => Actions.fetchVADeviceEventsFailure(failureText(error, activity))),
});
