import type { Tries } from '@/core/api/retry';

/**
 * Short limits, because the whole app waits for these answers: the user learns after one minute that a service doesn't
 * answer, not after four.
 */
export const startPolicy = { timeoutMs: 15_000 };

export const startTries: Tries = { count: 3, delay: 1000 };
