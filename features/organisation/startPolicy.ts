import type { RetryOptions } from '@/core/api/retry';

/**
 * Short limits, because the whole app waits for these answers: the user learns after one minute that a service doesn't
 * answer, not after four.
 */
export const startPolicy: RetryOptions = { count: 3, delay: 1000, timeoutMs: 15_000 };
