// One run at a time: two would read the same row. Starts that come during a run are one more run after it.
import { buffers, type TakeableChannel } from 'redux-saga';
import { actionChannel, call, delay, put, race, type SagaGenerator, take } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { StoreAction } from '@/core/reducer';

export type Pause = () => SagaGenerator<unknown>;

const firstPauseMs = 10_000;
const longestPauseMs = 600_000;

/** After a cut or silent line. Longer each time, for a guest network may let nothing through; the next start ends it. */
const pausesUntil = (starts: TakeableChannel<StoreAction>): Pause => {
  let nextMs = firstPauseMs;
  return function* pause() {
    yield* race([delay(nextMs), take(starts)]);
    nextMs = Math.min(2 * nextMs, longestPauseMs);
  };
};

function* report(error: unknown) {
  VTBugsnag.notify('An upload of offline data ended early', error);
}

/** A run works through all that waits; `rest` then says that none is in progress. */
export const watchQueue = (start: string, run: (pause: Pause) => Generator, rest: () => StoreAction) =>
  function* watch() {
    const starts = yield* actionChannel<StoreAction>(start, buffers.sliding(1));
    for (;;) {
      yield* take(starts);
      yield* call(safeSaga(run, { onError: report }), pausesUntil(starts));
      yield* put(rest());
    }
  };
