// What must reach the cloud although nobody waits for it and nobody would press again, such as a registration.
import { call, race, type SagaGenerator, take } from 'typed-redux-saga';
import { isPassing } from '../api/failures';
import { describeError } from '../logging/describeError';
import { growingPauses } from './inquiry';
import { resetTypes } from './resetTypes';

interface Persistence {
  /** For what is asked so seldom that a minute would be too often. */
  longestPauseMs?: number;
  /** Whether the step may succeed later. Else the failure reaches the caller. */
  mayPass?: (error: unknown) => boolean;
  /** What the user is told meanwhile. */
  onFailure?: (failures: number) => Generator<unknown, unknown>;
}

function* repeat<T>(step: () => Promise<T>, persistence: Persistence): SagaGenerator<T> {
  const { longestPauseMs, mayPass = isPassing, onFailure } = persistence;
  const { pause } = growingPauses(longestPauseMs);
  for (let failures = 1; ; failures += 1) {
    try {
      return yield* call(step);
    } catch (error) {
      if (!mayPass(error)) throw error;
      console.warn('Asked again later', describeError(error));
    }
    if (onFailure) yield* call(onFailure, failures);
    yield* pause();
  }
}

/** Asks until it is done, after growing pauses. A log-out ends it; then there is no answer. */
export function* untilDone<T>(step: () => Promise<T>, persistence: Persistence = {}): SagaGenerator<T | undefined> {
  const { answer } = yield* race({ answer: call(repeat<T>, step, persistence), isOver: take([...resetTypes]) });
  return answer;
}
