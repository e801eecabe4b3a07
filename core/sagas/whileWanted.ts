import { call, cancelled, type SagaGenerator } from 'typed-redux-saga';
import { askFor } from '../api/asking';

/** Waits for the answer. Whoever stops waiting ends the reads for it, too. */
export function* whileWanted<Answer>(ask: () => Promise<Answer>): SagaGenerator<Answer> {
  const ending = new AbortController();
  try {
    return yield* call(askFor<Promise<Answer>>, ending.signal, ask);
  } finally {
    if (yield* cancelled()) ending.abort();
  }
}
