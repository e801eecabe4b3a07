// Runs a request under a policy: a time limit for each try, further tries, a pause between them.
import { noteUser } from '@/core/identity/storedSession';
import { describeError } from '@/core/logging/describeError';
import { askFor, endOfQuestion } from './asking';
import { isPassing } from './failures';
import { apiTable } from './services';
import { withTimeLimit } from './timeLimit';
import { waitms } from './waitms';

export interface Tries {
  /** Further tries after the first one. */
  readonly count: number;
  /** Pause before each of them. */
  readonly delay?: number;
  /** None begins later than this after the first one. */
  readonly withinMs?: number;
}

/**
 * Quick tries are for services that stumble. Where nothing answers at all, the user may wait under a spinner and can't go
 * back: he hears of it, and what he wants to know is asked for quietly.
 */
export const quickTriesMs = 30_000;

/** For callers that belong to a layer which asks again by itself. */
export const oneTry: Tries = { count: 0 };

export interface RetryOptions extends Partial<Tries> {
  /** For each try. */
  readonly timeoutMs?: number;
  /** Then nobody wants the answer any more. */
  readonly endedBy?: AbortSignal;
}

// Queries and bodies carry passwords and codes, so a log line names only the path and the service.
const requestLabel = (args: readonly unknown[]): string => {
  const [path] = args;
  const service = apiTable.find(({ name }) => name === args.at(-1))?.name ?? null;
  return JSON.stringify([typeof path === 'string' ? path.split('?')[0] : null, service]);
};

/**
 * Only what may still succeed is tried again: a refusal would be the same. Tries belong to the user for whom the first
 * one was sent, so nobody's change goes out in the name of whoever has signed in since.
 */
export const tryAgain = async <Result>(
  { count = 0, delay, withinMs = Infinity }: Partial<Tries>,
  attempt: () => Promise<Result>,
  label = '',
): Promise<Result> => {
  const isSameUser = noteUser();
  const end = endOfQuestion();
  const begin = Date.now();
  for (let left = count; ; left -= 1) {
    try {
      return await askFor(end, attempt);
    } catch (error) {
      if (!(left > 0) || end?.aborted || !isPassing(error) || Date.now() - begin >= withinMs) throw error;
      console.warn(`Retries remaining = ${left} for args = ${label}`);
      if (delay) await waitms(delay);
      if (!isSameUser() || end?.aborted) throw error;
    }
  }
};

/** The call is given a signal behind its arguments, which ends it with its time. */
export const withRetryable = async <Args extends unknown[], Result>(
  policy: RetryOptions,
  call: (...args: [...Args, signal: AbortSignal]) => Promise<Result>,
  ...args: Args
): Promise<Result> => {
  const { timeoutMs, endedBy } = policy;
  const label = requestLabel(args);
  const attempt = () =>
    withTimeLimit(signal => call(...args, signal), timeoutMs, endedBy).catch((error: unknown) => {
      if (!endedBy?.aborted) console.error(describeError(error));
      throw error;
    });
  return tryAgain(policy, attempt, label).catch((error: unknown) => {
    if (!endedBy?.aborted) console.error(`withRetryable retries exhausted! for args = ${label}`);
    throw error;
  });
};
