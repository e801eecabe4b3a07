import type { RetryOptions, Tries } from '@/core/api/retry';

/**
 * Short limits, because the whole app waits for these answers: the user learns after half a minute that a service doesn't
 * answer. Once he has heard of that, a slow network gets its time: it would else never let him in.
 */
export const startPolicy = (isQuiet: boolean): RetryOptions => (isQuiet ? {} : { timeoutMs: 15_000 });

export const startTries: Tries = { count: 3, delay: 1000 };
