// An error toast stays until somebody closes it. Once the same request succeeds, what it says is outdated and it goes.
import { put } from 'typed-redux-saga';
import { removeToast, type ToastRecord } from '../feedback/toasts';

/** What whoever tells the user of a failure returns: the toast, if there is one. */
export interface Told {
  notification?: ToastRecord;
}

/** Remembers the toast about the last failure of one kind of request. */
export const failureToast = () => {
  let key: string | undefined;
  return {
    remember: (told: unknown) => {
      key = (told as Told | undefined)?.notification?.key ?? key;
    },
    /**
     * Call it when a run begins, and what it returns when the run has succeeded. A success makes up only for a failure
     * from before the run: one that came meanwhile belongs to another request.
     */
    withdrawal: () => {
      const before = key;
      return function* withdraw() {
        if (!before || before !== key) return;
        key = undefined;
        yield* put(removeToast(before));
      };
    },
  };
};
