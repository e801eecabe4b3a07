// The spectra of one device at one event.
import { call, put } from 'typed-redux-saga';
import { httpGet } from '@/core/http';
import { action } from '@/core/sagas/operation';
import type { ChartPoint } from '../chartTypes';
import type { LooseId } from '../types';
import { answerEvery, prefix, reasonOf, tellAndFail } from './answering';

export interface EventDataRequest {
  event_id: number;
  dpids: readonly number[];
  /** Without it the cloud takes the user's own unit. */
  unit?: string | null;
}

/** By datapoint id. */
export type EventSeries = Readonly<Record<string, { data: readonly ChartPoint[]; raw_dp_name: string }>>;

export interface EventDataAnswer {
  device_name: string;
  event_data: EventSeries;
}

const name = `${prefix}FETCH_VA_EVENT_DATA`;

export const FetchVAEventDataActions = {
  fetchVAEventData: action(
    `${name}_PROGRESS`,
    (slug: string, deviceID: LooseId, payload: EventDataRequest, requestId?: number) => ({
      slug,
      deviceID,
      payload,
      requestId,
    }),
  ),
  fetchVAEventDataSuccess: action(
    `${name}_SUCCESS`,
    (response: EventDataAnswer, deviceID: LooseId, eventID: number, requestId?: number) => ({
      response,
      deviceID,
      eventID,
      requestId,
    }),
  ),
  fetchVAEventDataFailure: action(
    `${name}_FAILURE`,
    (error: string | undefined, deviceID: LooseId, eventID: number, requestId?: number) => ({
      error,
      deviceID,
      eventID,
      requestId,
    }),
  ),
  resetFetchVAEventData: action(name),
};
const Actions = FetchVAEventDataActions;
type Request = ReturnType<typeof Actions.fetchVAEventData>;

/** For callers without a workflow: a failure is theirs to tell. */
export const fetchEventData = (slug: string, deviceID: LooseId, payload: EventDataRequest): Promise<EventDataAnswer> =>
  httpGet(`orgs/${slug}/devices/${deviceID}/event_data`, {
    event_id: payload.event_id,
    dpids: payload.dpids.join(','),
    unit: payload.unit || undefined,
  });

function* fetchSpectra({ slug, deviceID, payload, requestId }: Request) {
  const response = yield* call(fetchEventData, slug, deviceID, payload);
  yield* put(Actions.fetchVAEventDataSuccess(response, deviceID, payload.event_id, requestId));
}

export const watchFetchVAEventDataSaga = answerEvery(Actions.fetchVAEventData, fetchSpectra, {
  onError: tellAndFail('fetching narrowband data', (error, { deviceID, payload, requestId }: Request) =>
    Actions.fetchVAEventDataFailure(reasonOf(error), deviceID, payload.event_id, requestId),
  ),
});
