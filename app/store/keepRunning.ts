// Last line of defence: reports what escapes a feature's workflows and starts every watcher again.
import { call, delay, put } from 'typed-redux-saga';
import { dismissDialog } from '@/core/feedback/dialogs';
import { resetProgress } from '@/core/feedback/progress';
import { TOAST_ROOT_SAGA_ERROR, toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';

const restartPauseMs = 2000;

export const keepRunning = (watchers: () => Generator<unknown, unknown>) =>
  function* forever() {
    while (true) {
      try {
        // A call, not a fork: the failure of a forked task can't be caught here.
        yield* call(watchers);
        VTBugsnag.notify('Unexpected rootSaga termination. The sagas will be restarted.');
      } catch (error) {
        VTBugsnag.notify('Saga error, the saga will be restarted', error);
      }
      yield* put(
        toast({
          title: 'Unexpected error occurred',
          message: 'Please try again',
          kind: 'error',
          id: TOAST_ROOT_SAGA_ERROR,
        }),
      );
      yield* delay(restartPauseMs);
      yield* put(resetProgress());
      yield* put(dismissDialog());
    }
  };
