// What the requests of the analysis have in common: each is answered by exactly one success or one failure.
import { call, put, takeLatest, type SagaGenerator } from 'typed-redux-saga';
import { causeOf, failureText, safeSaga, serverMessage, toast, type SafeSagaOptions } from '@/core/http';
import type { StoreAction } from '@/core/reducer';
import type { AnyCreator } from '@/core/sagas/operation';

export const prefix = 'FEATURES/WORKFLOW/';

/** What the service said, if it said anything. */
export const reasonOf = (error: unknown): string | undefined => serverMessage(error) || undefined;

type FailureAction = StoreAction & { error?: string };

/** Tells the user before whoever waits for the answer goes on. */
export const tellAndFail = <A extends StoreAction>(
  activity: string,
  failure: (error: unknown, request: A) => FailureAction,
) =>
  function* tell(error: unknown, request: A): SagaGenerator<string | undefined> {
    // Twenty spectra may fail together when no service answers.
    yield* put(toast({ title: 'Error', message: failureText(error, activity), kind: 'error', id: causeOf(error) }));
    const failed = failure(error, request);
    yield* put(failed);
    return failed.error;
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

/** Without data it says why there are none. */
export type Asked<Data> = { data: Data; error?: undefined } | { data?: undefined; error: string | undefined };

/** For a workflow that needs the answer itself. The request dies with its caller. */
export const askedByCall = <A extends StoreAction, Data>(
  worker: (request: A) => SagaGenerator<Data>,
  { onError }: { onError: (error: unknown, request: A) => SagaGenerator<string | undefined> },
) =>
  function* ask(request: A): SagaGenerator<Asked<Data>> {
    try {
      return { data: yield* call(worker, request) };
    } catch (error) {
      return { error: yield* call(onError, error, request) };
    }
  };
