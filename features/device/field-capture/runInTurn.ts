// One run after another: two would read the same row. Starts that come during a run are one more run after it.
import { buffers } from 'redux-saga';
import { actionChannel, call, take } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { StoreAction } from '@/core/reducer';

function* report(error: unknown) {
  VTBugsnag.notify('An upload of offline data ended early', error);
}

export const runInTurn = (isStart: string | ((action: StoreAction) => boolean), run: () => Generator) =>
  function* watch() {
    const starts = yield* actionChannel(isStart, buffers.sliding(1));
    for (;;) {
      yield* take(starts);
      yield* call(safeSaga(run, { onError: report }));
    }
  };
