// For what messages ask for again and again, such as a list of thousands: one reading at a time, with pauses between them.
import { call, delay } from 'typed-redux-saga';
import { isReload } from '../reducer';

/** So many times as long as the reading before it, within these limits. */
const pauseShare = 4;
const shortestPauseMs = 2000;
const longestPauseMs = 30_000;

const pauseAfter = (readingMs: number) => Math.min(Math.max(pauseShare * readingMs, shortestPauseMs), longestPauseMs);

interface Reading<Request> {
  /** Asked for meanwhile. */
  next?: Request;
}

export const pacing = <Request>(read: (request: Request) => Generator<unknown, unknown>) => {
  const running = new Map<unknown, Reading<Request>>();
  return {
    /** Asks again once what is on its way has come. False when nothing is. */
    follows(subject: unknown, request: Request): boolean {
      const reading = running.get(subject);
      if (reading) reading.next = request;
      return reading !== undefined;
    },
    *run(subject: unknown, request: Request) {
      const reading: Reading<Request> = {};
      running.set(subject, reading);
      try {
        for (let next: Request | undefined = request; next !== undefined; { next } = reading) {
          reading.next = undefined;
          const beganMs = performance.now();
          yield* call(read, next);
          // What a user has asked for delays no message.
          if (isReload(next)) yield* delay(pauseAfter(performance.now() - beganMs));
        }
      } finally {
        if (running.get(subject) === reading) running.delete(subject);
      }
    },
  };
};
