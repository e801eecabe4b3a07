// What the requests of the analysis have in common: each is answered by exactly one success or one failure.
import { call, put, take, takeEvery, takeLatest, type SagaGenerator } from 'typed-redux-saga';
import { causeOf, failureText, safeSaga, serverMessage, toast, type SafeSagaOptions } from '@/core/http';
import type { StoreAction } from '@/core/reducer';
import type { AnyCreator } from '@/core/sagas/operation';

export const prefix = 'FEATURES/WORKFLOW/';

/** What the service said, if it said anything. */
export const reasonOf = (error: unknown): string | undefined => serverMessage(error) || undefined;

/** Tells the user before whoever waits for the answer goes on. */
export const tellAndFail = <A extends StoreAction>(
  activity: string,
  failure: (error: unknown, request: A) => StoreAction,
) =>
  function* tell(error: unknown, request: A) {
    // Twenty spectra may fail together when no service answers.
    yield* put(toast({ title: 'Error', message: failureText(error, activity), kind: 'error', id: causeOf(error) }));
    yield* put(failure(error, request));
  };

type Worker<A> = (request: A) => Generator<unknown, unknown>;

/** A newer request ends the running one, which then answers nothing. */
export const answerLatest = <C extends AnyCreator>(
  request: C,
  worker: Worker<ReturnType<C>>,
  options: SafeSagaOptions<[ReturnType<C>]>,
) =>
  function* watch() {
    yield* takeLatest(request.type, safeSaga(worker, options));
  };

/** Requests for several devices run side by side. */
export const answerEvery = <C extends AnyCreator>(
  request: C,
  worker: Worker<ReturnType<C>>,
  options: SafeSagaOptions<[ReturnType<C>]>,
) =>
  function* watch() {
    yield* takeEvery(request.type, safeSaga(worker, options));
  };

/** For a workflow that needs the answer itself: undefined after a failure, which has been told like any other. */
export const askedByCall = <A extends StoreAction, Answer>(
  worker: (request: A) => SagaGenerator<Answer>,
  { onError }: { onError: (error: unknown, request: A) => Generator<unknown, unknown> },
) =>
  function* ask(request: A): SagaGenerator<Answer | undefined> {
    try {
      return yield* call(worker, request);
    } catch (error) {
      yield* call(onError, error, request);
      return undefined;
    }
  };

/** Waits for the first of these answers that is meant for the caller. */
export function* answerOf<S extends AnyCreator, F extends AnyCreator>(
  [success, failure]: readonly [S, F],
  isMine: (answer: ReturnType<S> | ReturnType<F>) => boolean = () => true,
): SagaGenerator<ReturnType<S> | ReturnType<F>> {
  while (true) {
    const answer = (yield* take([success.type, failure.type])) as ReturnType<S> | ReturnType<F>;
    if (isMine(answer)) return answer;
  }
}

let requests = 0;

/** Tells the answer to this request from one to an earlier request for the same device and event. */
export const newRequestId = (): number => ++requests;
