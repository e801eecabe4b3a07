// One way to ask the cloud for something (`question`) and one way to change something there (`change`). Each names its
// actions and what it sends. What can go wrong on the way is settled here, for all of them.
import { buffers, type Task } from 'redux-saga';
import {
  actionChannel,
  call,
  delay,
  flush,
  fork,
  put,
  race,
  type SagaGenerator,
  take,
  takeEvery,
} from 'typed-redux-saga';
import { isPassing } from '../api/failures';
import { oneTry, quickTriesMs, type Tries, tryAgain } from '../api/retry';
import { type Toast, toast } from '../feedback/toasts';
import { describeError } from '../logging/describeError';
import { answerSlice, isReload, reloading, type StoreAction } from '../reducer';
import { deepEqual } from '../utils/deep';
import { causeOf } from './apiErrorToast';
import { failureToast } from './failureToast';
import { growingPauses, isAskedQuietly, noteSilence } from './inquiry';
import type { AnyCreator, Creator } from './operation';
import { pacing } from './pacing';
import { organisationLeft } from './resetTypes';
import { safeSaga } from './safeSaga';
import { underProgress } from './underProgress';
import { whileWanted } from './whileWanted';

type Words = string | Partial<Toast> | undefined;

interface Sent<Ask extends AnyCreator, Answer, Done extends StoreAction> {
  /** The action by which screens ask, and those that tell the store how it went, where anybody keeps that. */
  asks: Ask;
  answers?: Creator<[answer: Answer, request: ReturnType<Ask>], Done>;
  fails?: Creator<[told: string, request: ReturnType<Ask>, error: unknown]>;
  forgets?: Creator<[]>;
  /** Quiet: nobody waits, or the user has heard of a failure already. */
  send: (request: ReturnType<Ask>, isQuiet: boolean) => Promise<Answer>;
  /** For answers that a user waits for: what may pass is tried again so often before he hears of a failure. */
  tries?: Tries;
  /** While the user waits, a spinner of this id covers the app. */
  spinner?: (request: ReturnType<Ask>) => string | undefined;
  /**
   * What the user reads of a success and of a failure: a text, or more of the toast where it differs from others.
   * Nothing where nobody waits for it.
   */
  done?: (request: ReturnType<Ask>, answer: Answer) => Words;
  tells?: (error: unknown, request: ReturnType<Ask>) => Words;
  /** Messages that change the answer. Those that came while it was on its way are newer, and are laid over it. */
  news?: readonly AnyCreator[];
}

/** For a workflow that waits for the answer itself. */
export type Outcome<Data> =
  | { data: Data; error?: undefined; failure?: undefined }
  | { data?: undefined; error: string; failure: unknown };

/** Long enough for another try after one without an answer: nobody sends a change later. */
const changeTriesMs = 45_000;

const worded = (words: Words = '') => (typeof words === 'string' ? { message: words } : words);

const sending = <Ask extends AnyCreator, Answer, Done extends StoreAction>(
  sent: Sent<Ask, Answer, Done>,
  /** What is read for nobody ends; a change that was begun is sent to its end. */
  isQuestion = false,
) => {
  const newsTypes = sent.news?.map(({ type }) => type) ?? [];
  const failure = failureToast();
  return function* sendOnce(
    request: ReturnType<Ask>,
    isQuiet = false,
  ): SagaGenerator<Outcome<Answer> & { mayPass?: boolean }> {
    const withdraw = failure.withdrawal();
    const told = yield* actionChannel<StoreAction>(newsTypes, buffers.expanding());
    try {
      // Called, not joined by `yield*` alone: after a cancellation its last step would else lead on from here.
      const spinner = isQuiet ? undefined : sent.spinner?.(request);
      const withinMs = isQuestion ? quickTriesMs : changeTriesMs;
      const tries = { withinMs, ...((isQuiet ? undefined : sent.tries) ?? oneTry) };
      const send = () => tryAgain(tries, () => sent.send(request, isQuiet), request.type);
      const answer = isQuestion ? call(whileWanted<Answer>, send) : call(send);
      const data = yield* call(underProgress<Answer>, spinner, answer);
      if (sent.answers) yield* put(sent.answers(data, request));
      for (const change of yield* flush(told)) yield* put(change);
      const words = sent.done?.(request, data);
      if (words) yield* put(toast({ title: 'Success', kind: 'success', ...worded(words) }));
      yield* withdraw();
      return { data };
    } catch (error) {
      console.warn('The cloud was asked in vain', describeError(error));
      const { message = '', ...more } = worded(sent.tells?.(error, request));
      if (message && !isQuiet)
        failure.remember(yield* put(toast({ title: 'Error', message, kind: 'error', id: causeOf(error), ...more })));
      if (sent.fails) yield* put(sent.fails(message, request, error));
      return { error: message, failure: error, mayPass: isPassing(error) };
    } finally {
      told.close();
    }
  };
};

/** For a workflow that waits for the answer: it asks once, and its end ends the question. */
const asking = <Ask extends AnyCreator, Answer, Done extends StoreAction>(
  sendOnce: ReturnType<typeof sending<Ask, Answer, Done>>,
  isOwn: WeakSet<object> = new WeakSet(),
) =>
  function* ask(request: ReturnType<Ask>): SagaGenerator<Outcome<Answer>> {
    isOwn.add(request);
    yield* put(request as StoreAction);
    const { mayPass, ...outcome } = yield* sendOnce(request, yield* isAskedQuietly());
    if (mayPass) yield* noteSilence();
    return outcome;
  };

/**
 * The user hears of the first failure. As long as the cloud is silent it is asked again, quietly: until it answers, or
 * until nobody wants to know, after a newer question, a reset, a log-out or in another organisation.
 */
export const question = <Ask extends AnyCreator, Answer, Done extends StoreAction>(
  /** Only the latest question counts; with `about`, the latest about the same thing. */
  asked: Sent<Ask, Answer, Done> & {
    about?: (request: ReturnType<Ask>) => unknown;
    /** The answer is the user's own: another organisation neither ends the question nor forgets the answer. */
    isOfUser?: boolean;
    /** Questions that follow each other this quickly reach the cloud once, for the last of them. */
    settleMs?: number;
    /** What fails stands there as an answer of its own, and the user asks again. */
    isAskedOnce?: boolean;
    /** Many messages may ask for it: a `reloading` request waits for the one on its way, and then for a pause. */
    isPaced?: boolean;
  },
) => {
  const { asks, forgets, about, isOfUser } = asked;
  const sendOnce = sending(asked, true);
  function* untilAnswered(request: ReturnType<Ask>) {
    if (asked.settleMs) yield* delay(asked.settleMs);
    let { mayPass } = yield* sendOnce(request, isReload(request));
    const { pause } = growingPauses();
    while (mayPass && !asked.isAskedOnce) {
      yield* pause();
      ({ mayPass } = yield* sendOnce(request, true));
    }
  }
  const askedByWorkflow = new WeakSet<object>();
  const paced = pacing(untilAnswered);
  const canWait = (action: unknown) => asked.isPaced === true && isReload(action);
  function* untilOver(request: ReturnType<Ask>) {
    if (askedByWorkflow.has(request)) return;
    const subject = about?.(request);
    if (canWait(request) && paced.follows(subject, request)) return;
    const isOver = (action: StoreAction) =>
      action.type === asks.type
        ? about?.(action as ReturnType<Ask>) === subject && !canWait(action)
        : action.type === forgets?.type || (action.type === organisationLeft.type && !isOfUser);
    yield* race([asked.isPaced ? call(paced.run, subject, request) : call(untilAnswered, request), take(isOver)]);
  }
  function* watch() {
    yield* takeEvery(asks.type, safeSaga(untilOver));
  }
  return { watch, ask: asking(sendOnce, askedByWorkflow), slice: answerSlice(asked) };
};

/** Whoever changes something always hears how it went. A second press while the first is on its way sends nothing. */
export const change = <Ask extends AnyCreator, Answer, Done extends StoreAction>(
  /** `shownBy`: questions that show the change. They are asked again, also after a refusal: the cloud knows best. */
  changed: Sent<Ask, Answer, Done> & { shownBy?: (request: ReturnType<Ask>) => readonly StoreAction[] },
) => {
  const sendOnce = sending(changed);
  const run = safeSaga(function* (request: ReturnType<Ask>) {
    const stay = yield* fork(take, organisationLeft.type);
    yield* sendOnce(request);
    if (stay.isRunning()) for (const read of changed.shownBy?.(request) ?? []) yield* put(reloading(read));
    stay.cancel();
  });
  function* eachPress() {
    for (let last: { request: ReturnType<Ask>; task: Task } | undefined; ;) {
      const request = yield* take<ReturnType<Ask> & StoreAction>(changed.asks.type);
      if (last?.task.isRunning() && deepEqual(request, last.request)) continue;
      last = { request, task: yield* fork(run, request) };
    }
  }
  function* watch() {
    yield* fork(eachPress);
  }
  return { watch, ask: asking(sendOnce), slice: answerSlice(changed) };
};
