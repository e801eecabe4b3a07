import { call, type SagaGenerator } from 'typed-redux-saga';

const last = new Map<number, Promise<unknown>>();

/** One piece of work after another for each key, in the order in which they were asked for. */
export function* inTurn<T>(key: number, work: () => SagaGenerator<T>): SagaGenerator<T> {
  let end = (): void => undefined;
  const before = last.get(key);
  const own = Promise.all([before, new Promise<void>(resolve => (end = resolve))]);
  last.set(key, own);
  try {
    yield* call(async () => before);
    return yield* work();
  } finally {
    end();
    if (last.get(key) === own) last.delete(key);
  }
}
