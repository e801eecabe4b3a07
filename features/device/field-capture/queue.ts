// Runs the upload of one kind of capture. Only one run at a time, as two would send the same row. However many starts
// come during a run, one more run follows it.
import { buffers, type TakeableChannel } from 'redux-saga';
import { actionChannel, call, delay, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { growingPauses } from '@/core/sagas/inquiry';
import { safeSaga } from '@/core/sagas/safeSaga';
import { ownShare } from '@/core/utils/pauses';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { StoreAction } from '@/core/reducer';
import { canSend } from './canSend';
import { isUploading, type UploadQueue } from './selectors';

export type Pause = () => SagaGenerator<unknown>;

/** A guest network may let nothing through for hours, and a right that is missing may be given any day. */
const longestPauseMs = 600_000;

/** Waits while the cloud is silent or busy, each time longer. A new start ends the wait. */
const pausesUntil = (starts: TakeableChannel<StoreAction>): Pause => {
  const { pause } = growingPauses(longestPauseMs);
  return function* pauseOrStart() {
    yield* race([call(pause), take(starts)]);
  };
};

function* report(error: unknown) {
  VTBugsnag.notify('An upload of offline data ended early', error);
}

interface Queue {
  name: UploadQueue;
  start: string | string[];
  /** Works through everything that waits. Answers whether it has left something that the cloud refuses. */
  run: (pause: Pause) => SagaGenerator<boolean>;
  /** Gives what was refused another chance. */
  renew: () => Promise<void>;
  /** Tells the store that no upload is in progress. */
  rest: () => StoreAction;
}

/** Answers whether it is time for what was left, although nobody has started anything. */
function* awaitWork(starts: TakeableChannel<StoreAction>, isLeft: boolean) {
  const rest = isLeft && { rest: delay(ownShare(longestPauseMs)) };
  const { start } = yield* race({ start: take(starts), ...rest });
  return start === undefined;
}

/** What the cloud refuses or a full phone can't note is left for a while, and then goes on by itself. */
export const watchQueue = ({ name, start, run, renew, rest }: Queue) =>
  function* watch() {
    const starts = yield* actionChannel<StoreAction>(start, buffers.sliding(1));
    // After a failure all workflows begin anew: a run that ended with them goes on.
    let isRunning = yield* select(isUploading, name);
    let isLeft = false;
    function* work(isSecondChance: boolean) {
      // What ends early is left, too.
      isLeft = yield* call(canSend);
      if (isLeft && isSecondChance) yield* call(renew);
      isLeft = yield* run(pausesUntil(starts));
    }
    for (;;) {
      const isSecondChance = !isRunning && (yield* awaitWork(starts, isLeft));
      isRunning = false;
      yield* call(safeSaga(work, { onError: report }), isSecondChance);
      yield* put(rest());
    }
  };
