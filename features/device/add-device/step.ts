// How the steps of a set-up run: whoever calls one gets its result or its failure, and the store hears of both.
import { put, type SagaGenerator } from 'typed-redux-saga';
import type { StoreAction } from '@/core/reducer';

/** Ends a set-up with what the installer reads. Without a title the set-up names its own kind. */
export class SetUpFailure extends Error {
  constructor(
    message: string,
    readonly title?: string,
  ) {
    super(message);
  }
}

/** Nothing that the installer does makes this sensor fit: another one is needed. */
export class WrongSensor extends SetUpFailure {}

interface Step<R> {
  begins: StoreAction;
  work: () => SagaGenerator<R>;
  succeeds: (result: R) => StoreAction;
  fails: (failure: SetUpFailure) => StoreAction;
}

export function* step<R>({ begins, work, succeeds, fails }: Step<R>): SagaGenerator<R> {
  yield* put(begins);
  try {
    const result = yield* work();
    yield* put(succeeds(result));
    return result;
  } catch (error) {
    if (error instanceof SetUpFailure) yield* put(fails(error));
    throw error;
  }
}

/** Gives this title to a failure that has none. */
export function* titled<R>(title: string, work: SagaGenerator<R>): SagaGenerator<R> {
  try {
    return yield* work;
  } catch (error) {
    throw error instanceof SetUpFailure && !error.title ? new SetUpFailure(error.message, title) : error;
  }
}
