// The narrowbands of one device at one event.
import { call, put } from 'typed-redux-saga';
import { httpGet } from '@/core/http';
import { action } from '@/core/sagas/operation';
import type { LooseId, VANarrowband } from '../types';
import { answerEvery, prefix, reasonOf, tellAndFail } from './answering';

export interface EventOfDevice {
  event_id: number;
  dpids: readonly number[];
}

interface NarrowbandsAnswer {
  narrowbands: readonly VANarrowband[];
}

const name = `${prefix}FETCH_VA_NARROWBANDS`;

export const FetchVANarrowbandsActions = {
  fetchVANarrowbands: action(
    `${name}_PROGRESS`,
    (slug: string, deviceID: LooseId, payload: EventOfDevice, requestId?: number) => ({
      slug,
      deviceID,
      payload,
      requestId,
    }),
  ),
  fetchVANarrowbandsSuccess: action(
    `${name}_SUCCESS`,
    (response: NarrowbandsAnswer, deviceID: number, eventID: number, requestId?: number) => ({
      response,
      deviceID,
      eventID,
      requestId,
    }),
  ),
  fetchVANarrowbandsFailure: action(
    `${name}_FAILURE`,
    (error: string | undefined, deviceID: number, eventID: number, requestId?: number) => ({
      error,
      deviceID,
      eventID,
      requestId,
    }),
  ),
  resetFetchVANarrowbands: action(name),
};
const Actions = FetchVANarrowbandsActions;
type Request = ReturnType<typeof Actions.fetchVANarrowbands>;

/** The service may have to compute them first. The count is used up, so each request has its own. */
const patience = () => ({ timeoutMs: 60_000, count: 3, delay: 1000 });

const getNarrowbands = ({ slug, deviceID, payload }: Request) => {
  const query = { ...payload, dpids: payload.dpids.join(',') };
  return httpGet<NarrowbandsAnswer>(`orgs/${slug}/devices/${deviceID}/narrowbands`, query, patience());
};

function* fetchNarrowbands(request: Request) {
  const response = yield* call(getNarrowbands, request);
  const { deviceID, payload, requestId } = request;
  yield* put(Actions.fetchVANarrowbandsSuccess(response, Number(deviceID), payload.event_id, requestId));
}

export const watchFetchVANarrowbandsSaga = answerEvery(Actions.fetchVANarrowbands, fetchNarrowbands, {
  onError: tellAndFail('fetching device narrowband list', (error, { deviceID, payload, requestId }: Request) =>
    Actions.fetchVANarrowbandsFailure(reasonOf(error), Number(deviceID), payload.event_id, requestId),
  ),
});
