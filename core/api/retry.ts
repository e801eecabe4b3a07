// Runs a request under a policy: a time limit for each try, further tries, a pause between them.
import { describeError } from '@/core/logging/describeError';
import { apiTable } from './services';
import { withTimeLimit } from './timeLimit';
import { waitms } from './waitms';

export interface RetryOptions {
  /** Further tries after the first one. */
  readonly count: number;
  timeoutMs?: number;
  /** Pause before each further try. */
  delay?: number;
}

// Queries and bodies carry passwords and codes, so a log line names only the path and the service.
const requestLabel = (args: readonly unknown[]): string => {
  const [path] = args;
  const service = apiTable.find(({ name }) => name === args.at(-1))?.name ?? null;
  return JSON.stringify([typeof path === 'string' ? path.split('?')[0] : null, service]);
};

export const withRetryable = async <Args extends unknown[], Result>(
  policy: RetryOptions,
  call: (...args: Args) => Promise<Result>,
  ...args: Args
): Promise<Result> => {
  try {
    return await withTimeLimit(call(...args), policy.timeoutMs);
  } catch (error) {
    console.error(describeError(error));
    if (!(policy.count > 0)) {
      console.error(`withRetryable retries exhausted! for args = ${requestLabel(args)}`);
      throw error;
    }
    console.warn(`Retries remaining = ${policy.count} for args = ${requestLabel(args)}`);
    if (policy.delay) await waitms(policy.delay);
    return withRetryable({ ...policy, count: policy.count - 1 }, call, ...args);
  }
};
