// The waveforms of one device at one event.
import { call, put } from 'typed-redux-saga';
import { httpGet } from '@/core/http';
import { action } from '@/core/sagas/operation';
import type { LooseId } from '../types';
import { answerEvery, prefix, reasonOf, tellAndFail } from './answering';
import type { EventSeries } from './eventData';
import type { EventOfDevice } from './narrowbands';

export interface TimeDomainAnswer {
  device_name: string;
  tda: EventSeries;
}

const name = `${prefix}FETCH_VA_TIME_DOMAIN_DATA`;

export const FetchVATimeDomainDataActions = {
  fetchVATimeDomainData: action(
    `${name}_PROGRESS`,
    (slug: string, deviceID: LooseId, payload: EventOfDevice, requestId?: number) => ({
      slug,
      deviceID,
      payload,
      requestId,
    }),
  ),
  fetchVATimeDomainDataSuccess: action(
    `${name}_SUCCESS`,
    (response: TimeDomainAnswer, deviceID: LooseId, eventID: number, requestId?: number) => ({
      response,
      deviceID,
      eventID,
      requestId,
    }),
  ),
  fetchVATimeDomainDataFailure: action(
    `${name}_FAILURE`,
    (error: string | undefined, deviceID: LooseId, eventID: number, requestId?: number) => ({
      error,
      deviceID,
      eventID,
      requestId,
    }),
  ),
  resetFetchVATimeDomainData: action(name),
};
const Actions = FetchVATimeDomainDataActions;
type Request = ReturnType<typeof Actions.fetchVATimeDomainData>;

const getWaveforms = ({ slug, deviceID, payload }: Request) =>
  httpGet<TimeDomainAnswer>(`orgs/${slug}/devices/${deviceID}/time_domain_analysis`, {
    ...payload,
    dpids: payload.dpids.join(','),
  });

function* fetchWaveforms(request: Request) {
  const response = yield* call(getWaveforms, request);
  const { deviceID, payload, requestId } = request;
  yield* put(Actions.fetchVATimeDomainDataSuccess(response, deviceID, payload.event_id, requestId));
}

export const watchFetchVATimeDomainDataSaga = answerEvery(Actions.fetchVATimeDomainData, fetchWaveforms, {
  onError: tellAndFail('fetching narrowband data', (error, { deviceID, payload, requestId }: Request) =>
    Actions.fetchVATimeDomainDataFailure(reasonOf(error), deviceID, payload.event_id, requestId),
  ),
});
