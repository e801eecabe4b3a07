import type { RetryOptions } from '@/core/http';

/** The whole app waits for these answers: of a silent service the user hears after a minute, not after four. */
export const startPolicy: RetryOptions = { count: 3, delay: 1000, timeoutMs: 15_000 };
