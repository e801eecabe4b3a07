import { put, type SagaGenerator } from 'typed-redux-saga';
import { removeProgressFor, showProgressFor } from '../feedback/progress';

/** Lists the id for as long as the step runs, however it ends. Without an id nobody waits. */
export function* underProgress<T>(id: string | undefined, step: SagaGenerator<T>): SagaGenerator<T> {
  if (id) yield* put(showProgressFor(id));
  try {
    return yield* step;
  } finally {
    if (id) yield* put(removeProgressFor(id));
  }
}
