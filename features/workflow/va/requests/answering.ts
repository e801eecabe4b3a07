// What the requests of the analysis have in common: each is answered by exactly one success or one failure.
import { call, put, takeLatest, type SagaGenerator } from 'typed-redux-saga';
import { causeOf, failureText, safeSaga, serverMessage, toast, type SafeSagaOptions } from '@/core/http';
import type { StoreAction } from '@/core/reducer';
import { failureToast, type Told } from '@/core/sagas/failureToast';
import type { AnyCreator } from '@/core/sagas/operation';

export const prefix = 'FEATURES/WORKFLOW/';

/** What the service said, if it said anything. */
export const reasonOf = (error: unknown): string | undefined => serverMessage(error) || undefined;

/** The toast, if there is one, and what the waiting workflow is told. */
type ToldFailure = Told & { reason?: string };
type FailureAction = StoreAction & { error?: string };

/** Shows the failure to the user first, and only then reports it to the store and the waiting workflow. */
export const tellAndFail = <A extends StoreAction>(
  activity: string,
  failure: (error: unknown, request: A) => FailureAction,
) =>
  function* tell(error: unknown, request: A): SagaGenerator<ToldFailure> {
    // The id keeps failures of the same cause in one toast: twenty spectra may fail together.
    const message = failureText(error, activity);
    const told = toast({ title: 'Error', message, kind: 'error', id: causeOf(error) });
    yield* put(told);
    const failed = failure(error, request);
    yield* put(failed);
    return { notification: told.notification, reason: failed.error };
  };

type Worker<A> = (request: A) => Generator<unknown, unknown>;

/** Answers the latest request only: a newer one cancels the one that runs. */
export const answerLatest = <C extends AnyCreator>(
  request: C,
  worker: Worker<ReturnType<C>>,
  options: SafeSagaOptions<[ReturnType<C>]>,
) =>
  function* watch() {
    yield* takeLatest(request.type, safeSaga(worker, options));
  };

/** The data, or the reason why there are none. */
export type Asked<Data> = { data: Data; error?: undefined } | { data?: undefined; error: string | undefined };

/**
 * Lets a workflow call the worker and get its answer as a return value. When the workflow ends, so does the request.
 */
export const askedByCall = <A extends StoreAction, Data>(
  worker: (request: A) => SagaGenerator<Data>,
  { onError }: { onError: (error: unknown, request: A) => SagaGenerator<ToldFailure> },
) => {
  const failure = failureToast();
  return function* ask(request: A): SagaGenerator<Asked<Data>> {
    const withdraw = failure.withdrawal();
    try {
      const data = yield* call(worker, request);
      yield* withdraw();
      return { data };
    } catch (error) {
      const told = yield* call(onError, error, request);
      failure.remember(told);
      return { error: told.reason };
    }
  };
};
