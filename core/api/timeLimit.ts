export const retryableTimedOut = 'time-out';

/** For requests without a limit of their own: a connection that has died unnoticed must not hold a screen for ever. */
export const generalTimeoutMs = 60_000;

export const withTimeLimit = async <T>(call: Promise<T>, timeoutMs = generalTimeoutMs): Promise<T> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(retryableTimedOut)), timeoutMs);
  });
  return Promise.race([call, limit]).finally(() => clearTimeout(timer));
};
