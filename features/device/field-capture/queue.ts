// One run at a time: two would read the same row. Starts that come during a run are one more run after it.
import { buffers } from 'redux-saga';
import { actionChannel, call, put, take } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { StoreAction } from '@/core/reducer';

/** After a cut or silent line, which costs a capture nothing. */
export const pauseAfterSilenceMs = 10_000;

function* report(error: unknown) {
  VTBugsnag.notify('An upload of offline data ended early', error);
}

/** A run works through all that waits; `rest` then says that none is in progress. */
export const watchQueue = (
  isStart: string | ((action: StoreAction) => boolean),
  run: () => Generator,
  rest: () => StoreAction,
) =>
  function* watch() {
    const starts = yield* actionChannel(isStart, buffers.sliding(1));
    for (;;) {
      yield* take(starts);
      yield* call(safeSaga(run, { onError: report }));
      yield* put(rest());
    }
  };
