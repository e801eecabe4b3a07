// Spectra, waveforms, narrowbands and their histories are asked for alike: a request names datapoints of one device,
// and several devices are asked side by side.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { action } from '@/core/sagas/operation';
import type { LooseId } from '../types';
import { answerEvery, answerOf, newRequestId, prefix, reasonOf, tellAndFail } from './answering';

interface Wanted {
  dpids: readonly number[];
  /** Histories belong to no single event. */
  event_id?: number;
}

export interface EventOfDevice extends Wanted {
  event_id: number;
}

interface Origin {
  deviceID: LooseId;
  eventID?: number;
  requestId?: number;
}
type Success<Data> = Origin & { response: Data };
type Failure = Origin & { error: string | undefined };
export type Answer<Data> = Success<Data> | Failure;

export const isSuccess = <Data>(answer: Answer<Data>): answer is Success<Data> => 'response' in answer;
export const isFailure = <Data>(answer: Answer<Data>): answer is Failure => !isSuccess(answer);

/** For one kind of data: `watch` answers requests, `ask` sends one and waits for its own answer. */
export const dataOfDevice = <W extends Wanted, Data>(
  name: string,
  activity: string,
  fetch: (slug: string, deviceID: LooseId, wanted: W) => Promise<Data>,
) => {
  const request = action(
    `${prefix}${name}_PROGRESS`,
    (slug: string, deviceID: LooseId, payload: W, requestId: number) => ({ slug, deviceID, payload, requestId }),
  );
  type Request = ReturnType<typeof request>;
  const originOf = ({ deviceID, payload, requestId }: Request): Origin => ({
    deviceID,
    eventID: payload.event_id,
    requestId,
  });
  const success = action(`${prefix}${name}_SUCCESS`, (response: Data, origin: Origin) => ({ response, ...origin }));
  const failure = action(`${prefix}${name}_FAILURE`, (error: string | undefined, origin: Origin) => ({
    error,
    ...origin,
  }));

  function* answerRequest(asked: Request) {
    const { slug, deviceID, payload } = asked;
    yield* put(success(yield* call(fetch, slug, deviceID, payload), originOf(asked)));
  }

  function* ask(slug: string, deviceID: LooseId, wanted: W): SagaGenerator<Answer<Data>> {
    const requestId = newRequestId();
    yield* put(request(slug, deviceID, wanted, requestId));
    return yield* answerOf([success, failure], answer => answer.requestId === requestId);
  }

  const onError = tellAndFail(activity, (error, asked: Request) => failure(reasonOf(error), originOf(asked)));
  return { ask, watch: answerEvery(request, answerRequest, { onError }) };
};
