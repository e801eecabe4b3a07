// Runs the upload of one kind of capture. Only one run at a time, as two would send the same row. However many starts
// come during a run, one more run follows it.
import { buffers, type TakeableChannel } from 'redux-saga';
import { actionChannel, call, delay, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { safeSaga } from '@/core/sagas/safeSaga';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { StoreAction } from '@/core/reducer';
import { isUploading, type UploadQueue } from './selectors';

export type Pause = () => SagaGenerator<unknown>;

const firstPauseMs = 10_000;
const longestPauseMs = 600_000;

/**
 * Waits while the cloud is silent or busy, each time twice as long: a guest network may let nothing through for hours. A
 * new start ends the wait.
 */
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

interface Queue {
  name: UploadQueue;
  start: string | string[];
  /** Works through everything that waits. */
  run: (pause: Pause) => Generator;
  /** Tells the store that no upload is in progress. */
  rest: () => StoreAction;
}

export const watchQueue = ({ name, start, run, rest }: Queue) =>
  function* watch() {
    const starts = yield* actionChannel<StoreAction>(start, buffers.sliding(1));
    // After a failure all workflows begin anew: a run that ended with them goes on.
    let goesOn = yield* select(isUploading, name);
    for (;;) {
      if (!goesOn) yield* take(starts);
      goesOn = false;
      yield* call(safeSaga(run, { onError: report }), pausesUntil(starts));
      yield* put(rest());
    }
  };
