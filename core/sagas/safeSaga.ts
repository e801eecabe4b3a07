// Runs a worker so that its failure never reaches the watcher that started it.
import { call, cancelled, put, race, take, type SagaGenerator } from 'typed-redux-saga';
import { removeProgressFor, showProgressFor } from '../feedback/progress';
import { VTBugsnag } from '../logging/bugsnag';
import { describeError } from '../logging/describeError';
import { isReload } from '../reducer';
import { showAPIErrorToast } from './apiErrorToast';
import { failureToast } from './failureToast';
import { resetTypes } from './resetTypes';

type Step<A extends readonly unknown[]> = (...args: A) => Generator<unknown, unknown>;

export interface SafeSagaOptions<A extends readonly unknown[] = readonly unknown[]> {
  /** Process id, usually the type of the request that the worker answers. */
  progressId?: string;
  showProgress?: boolean;
  showAPIErrorToast?: boolean;
  apiErrorToastPrefixMessage?: string;
  /** Actions that end the run quietly, as a log-out always does, so that no late answer reaches the store. */
  outdatedBy?: readonly string[];
  /** A log-out doesn't cancel it: for what belongs to the app rather than to the user. */
  survivesLogout?: boolean;
  /**
   * Runs on a failure, with the failure and then the worker's arguments. It may return the toast by which it told the
   * user: the next success takes that away.
   */
  onError?: Step<[error: unknown, ...args: A]>;
  /** Runs last, after a normal end and after a failure. */
  cleanup?: Step<A>;
}

function* contained(step: Generator<unknown, unknown>): SagaGenerator<unknown> {
  try {
    return yield* step as SagaGenerator<unknown>;
  } catch (error) {
    VTBugsnag.notify('The answer to a failed workflow failed too', error);
    return undefined;
  }
}

export const safeSaga = <Bound extends readonly unknown[], Rest extends readonly unknown[]>(
  worker: Step<[...Bound, ...Rest]>,
  options: SafeSagaOptions<[...Bound, ...Rest]> = {},
  ...bound: Bound
) => {
  const { progressId, showProgress, outdatedBy = [], onError, cleanup } = options;
  const endings = options.survivesLogout ? outdatedBy : [...outdatedBy, ...resetTypes];

  const failure = failureToast();

  function* run(args: [...Bound, ...Rest]) {
    const withdraw = failure.withdrawal();
    const [, ending] = yield* race([call(worker, ...args), take([...endings])]);
    if (!ending) yield* withdraw();
  }

  function* answerFailure(error: unknown, args: [...Bound, ...Rest]) {
    console.warn('Workflow failed', describeError(error));
    if (progressId) yield* put(removeProgressFor(progressId));
    if (options.showAPIErrorToast && !args.some(isReload))
      failure.remember(yield* showAPIErrorToast(error, options.apiErrorToastPrefixMessage));
    if (onError) failure.remember(yield* contained(onError(error, ...args)));
  }

  return function* safely(...rest: Rest): SagaGenerator<void> {
    const args: [...Bound, ...Rest] = [...bound, ...rest];
    // Data that are read again under a screen in use must not cover it with the spinner.
    const raisedId = showProgress && !rest.some(isReload) ? progressId : undefined;
    try {
      if (raisedId) yield* put(showProgressFor(raisedId));
      yield* run(args);
      if (raisedId) yield* put(removeProgressFor(raisedId));
    } catch (error) {
      yield* answerFailure(error, args);
    } finally {
      // Nobody else would take the spinner of a cancelled run away.
      if (raisedId && (yield* cancelled())) yield* put(removeProgressFor(raisedId));
    }
    if (cleanup) yield* contained(cleanup(...args));
  };
};
