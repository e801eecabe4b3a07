// What an administrator does to one user always runs alike: spinner, request, and a toast for either end.
import { call, put } from 'typed-redux-saga';
import { failureText, removeProgressFor, safeSaga, showProgressFor, toast } from '@/core/http';
import { describeError } from '@/core/logging/describeError';
import type { StoreAction } from '@/core/reducer';

interface UserOperation<Request, Answer> {
  progressId: string;
  send: (request: Request) => Promise<Answer>;
  /** The toast after a success. */
  done: string;
  /** What was being done, for the toast after a failure. */
  activity: string;
  success: (answer: Answer, request: Request) => StoreAction;
  failure: (text: string) => StoreAction;
  /** Updates the store before the toast is shown; otherwise the toast comes first. */
  isStoredFirst?: boolean;
}

export const userOperation = <Request, Answer = unknown>(operation: UserOperation<Request, Answer>) =>
  safeSaga(function* operate({ payload }: { type: string; payload: Request }) {
    yield* put(showProgressFor(operation.progressId));
    try {
      const answer = yield* call(operation.send, payload);
      const told = toast({ title: 'Success', message: operation.done, kind: 'success' });
      const stored = operation.success(answer, payload);
      for (const action of operation.isStoredFirst ? [stored, told] : [told, stored]) yield* put(action);
    } catch (error) {
      console.error(`Failure while ${operation.activity}`, describeError(error));
      const text = failureText(error, operation.activity);
      yield* put(toast({ title: 'Error', message: text, kind: 'error' }));
      yield* put(operation.failure(text));
    } finally {
      yield* put(removeProgressFor(operation.progressId));
    }
  });
