// Spectra, waveforms, narrowbands and their histories are asked for alike: a request names datapoints of one device,
// and several devices are asked side by side.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { action } from '@/core/sagas/operation';
import type { LooseId } from '../types';
import { askedByCall, prefix, reasonOf, tellAndFail } from './answering';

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
type Failure = Origin & { error: string | undefined };
export type Answer<Data> = Success<Data> | Failure;

export const isSuccess = <Data>(answer: Answer<Data>): answer is Success<Data> => 'response' in answer;
export const isFailure = <Data>(answer: Answer<Data>): answer is Failure => !isSuccess(answer);

/** For one kind of data: how a workflow asks one device for it. */
export const dataOfDevice = <W extends Wanted, Data>(
  name: string,
  activity: string,
  fetch: (slug: string, deviceID: LooseId, wanted: W) => Promise<Data>,
) => {
  const request = action(`${prefix}${name}_PROGRESS`, (slug: string, deviceID: LooseId, payload: W) => ({
    slug,
    deviceID,
    payload,
  }));
  type Request = ReturnType<typeof request>;
  const originOf = ({ deviceID, payload }: Request): Origin => ({ deviceID, eventID: payload.event_id });
  const success = action(`${prefix}${name}_SUCCESS`, (response: Data, origin: Origin) => ({ response, ...origin }));
  const failure = action(`${prefix}${name}_FAILURE`, (error: string | undefined, origin: Origin) => ({
    error,
    ...origin,
  }));

  function* fetchIt(asked: Request): SagaGenerator<Data> {
    const { slug, deviceID, payload } = asked;
    yield* put(asked);
    const data = yield* call(fetch, slug, deviceID, payload);
    yield* put(success(data, originOf(asked)));
    return data;
  }

  const onError = tellAndFail(activity, (error, asked: Request) => failure(reasonOf(error), originOf(asked)));
  const askFor = askedByCall(fetchIt, { onError });

  return function* ask(slug: string, deviceID: LooseId, wanted: W): SagaGenerator<Answer<Data>> {
    const asked = request(slug, deviceID, wanted);
    const { data, error } = yield* call(askFor, asked);
    return data === undefined ? { error, ...originOf(asked) } : { response: data, ...originOf(asked) };
  };
};
