import { put, type SagaGenerator } from 'typed-redux-saga';
import { removeProgressFor, showProgressFor } from '@/core/http';

/** Lists the id for as long as the step runs, however it ends. */
export function* underProgress<T>(id: string, step: SagaGenerator<T>): SagaGenerator<T> {
  yield* put(showProgressFor(id));
  try {
    return yield* step;
  } finally {
    yield* put(removeProgressFor(id));
  }
}
