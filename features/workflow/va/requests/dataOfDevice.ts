// Spectra, waveforms, narrowbands and their histories are asked for alike: a request names datapoints of one device,
// and several devices are asked side by side.
import { call, type SagaGenerator } from 'typed-redux-saga';
import type { Tries } from '@/core/api/retry';
import { failureText } from '@/core/utils/serverMessage';
import { question } from '@/core/sagas/cloud';
import { action, madeBy } from '@/core/sagas/operation';
import { requestPrefix } from '../constants';
import type { LooseId } from '../types';
import { reasonOf } from './saidByService';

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
}
type Success<Data> = Origin & { response: Data };
/** What the service said, if it said anything. */
type Failure = Origin & { error: string | undefined };
export type Answer<Data> = Success<Data> | Failure;

export const isSuccess = <Data>(answer: Answer<Data>): answer is Success<Data> => 'response' in answer;
export const isFailure = <Data>(answer: Answer<Data>): answer is Failure => !isSuccess(answer);

/** For one kind of data: how a workflow asks one device for it. */
export const dataOfDevice = <W extends Wanted, Data>(
  name: string,
  activity: string,
  fetch: (slug: string, deviceID: LooseId, wanted: W) => Promise<Data>,
  tries?: Tries,
) => {
  const asks = action(`${requestPrefix}${name}_PROGRESS`, (slug: string, deviceID: LooseId, payload: W) => ({
    slug,
    deviceID,
    payload,
  }));
  type Request = ReturnType<typeof asks>;
  const originOf = ({ deviceID, payload }: Request): Origin => ({ deviceID, eventID: payload.event_id });
  const success = action(`${requestPrefix}${name}_SUCCESS`, (response: Data, origin: Origin) => ({
    response,
    ...origin,
  }));
  const failure = action(`${requestPrefix}${name}_FAILURE`, (error: string | undefined, origin: Origin) => ({
    error,
    ...origin,
  }));

  const { ask } = question({
    asks,
    answers: madeBy(success, (response: Data, request: Request) => success(response, originOf(request))),
    fails: madeBy(failure, (_told: string, request: Request, error: unknown) =>
      failure(reasonOf(error), originOf(request)),
    ),
    send: ({ slug, deviceID, payload }) => fetch(slug, deviceID, payload),
    tries,
    tells: error => failureText(error, activity),
  });

  return function* askDevice(slug: string, deviceID: LooseId, wanted: W): SagaGenerator<Answer<Data>> {
    const request = asks(slug, deviceID, wanted);
    const { data, failure: error } = yield* call(ask, request);
    return data === undefined
      ? { error: reasonOf(error), ...originOf(request) }
      : { response: data, ...originOf(request) };
  };
};
