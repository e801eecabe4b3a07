// A workflow that needs several answers for one thing, such as a chart. When one of them is missing, the workflow can be
// run again: quietly, since the user has heard of the failure.
import { call, delay, getContext, race, type SagaGenerator, setContext, take } from 'typed-redux-saga';
import { newsMissed } from '../channels/missedNews';
import { pauseAfterMs } from '../utils/pauses';

interface Inquiry {
  isQuiet: boolean;
  /** The cloud was silent for a question that it may still answer. */
  lacksAnswer: boolean;
}

const name = 'inquiry';
const present = () => getContext(name) as SagaGenerator<Inquiry | undefined>;

/** Whether the user has heard already of what this workflow may run into. */
export function* isAskedQuietly(): SagaGenerator<boolean> {
  return (yield* present())?.isQuiet ?? false;
}

export function* noteSilence() {
  const inquiry = yield* present();
  if (inquiry) inquiry.lacksAnswer = true;
}

/** Returns whether the worker lacks an answer that may still come. Call it: what it notes is only for its own effects. */
export function* inquire<A extends readonly unknown[]>(
  isQuiet: boolean,
  worker: (...args: A) => Generator<unknown, unknown>,
  ...args: A
): SagaGenerator<boolean> {
  const inquiry: Inquiry = { isQuiet, lacksAnswer: false };
  yield* setContext({ [name]: inquiry });
  yield* call(worker, ...args);
  return inquiry.lacksAnswer;
}

/** The pauses between tries grow. The return of the network ends one at once. */
export const growingPauses = (longestMs?: number) => {
  let failures = 0;
  return {
    *pause() {
      failures += 1;
      yield* race([delay(pauseAfterMs(failures, longestMs)), take(newsMissed.type)]);
    },
    restart: () => {
      failures = 0;
    },
  };
};

/** Runs the worker until the cloud has answered all that it asked. */
export const untilAnswered = <A extends readonly unknown[]>(worker: (...args: A) => Generator<unknown, unknown>) =>
  function* persist(...args: A) {
    const { pause } = growingPauses();
    let isQuiet = false;
    while (yield* call(inquire<A>, isQuiet, worker, ...args)) {
      yield* pause();
      isQuiet = true;
    }
  };
