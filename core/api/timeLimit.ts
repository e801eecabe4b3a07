export const retryableTimedOut = 'time-out';

/** For requests without a limit of their own: a connection that has died unnoticed must not hold a screen for ever. */
export const generalTimeoutMs = 60_000;

/**
 * Ends the call with its time: a phone sends few requests to a host at once, so those that nobody waits for any more
 * would hold up all later ones.
 */
export const withTimeLimit = async <T>(
  call: (signal: AbortSignal) => Promise<T>,
  timeoutMs = generalTimeoutMs,
  endedBy?: AbortSignal,
): Promise<T> => {
  const ending = new AbortController();
  let giveUp = (_: Error): void => undefined;
  const limit = new Promise<never>((_, reject) => (giveUp = reject));
  const end = () => {
    giveUp(new Error(retryableTimedOut));
    ending.abort();
  };
  const timer = setTimeout(end, timeoutMs);
  endedBy?.addEventListener('abort', end);
  const answer = (async () => call(ending.signal))();
  return Promise.race([answer, limit]).finally(() => {
    clearTimeout(timer);
    endedBy?.removeEventListener('abort', end);
  });
};
