import { useEffect } from 'react';
import { isPassing } from '@/core/api/failures';
import { pauseAfterMs } from '@/core/utils/pauses';

interface Failure {
  error?: unknown;
  /** How often it has failed without an answer between. */
  failures: number;
}

const mayPass = (error: unknown) => isPassing(error) || isPassing((error as { cause?: unknown }).cause);

/**
 * Asks again by itself for what the cloud could not answer, while somebody looks. `tryAgain` asks quietly, so that the
 * failure stays on screen until an answer comes.
 */
export const useSecondTries = (failure: Failure | undefined, isLookedAt: boolean, tryAgain: () => void): void => {
  useEffect(() => {
    if (!isLookedAt || !failure?.error || !mayPass(failure.error)) return;
    const timer = setTimeout(tryAgain, pauseAfterMs(failure.failures));
    return () => clearTimeout(timer);
  }, [isLookedAt, failure, tryAgain]);
};
