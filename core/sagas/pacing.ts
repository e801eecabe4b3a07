// For what messages ask for again and again, such as a list of thousands: one reading at a time, with pauses between them.
import { call, delay } from 'typed-redux-saga';

/** Pauses are so many times as long as the reading before them, but no longer than half a minute. */
const pauseShare = 3;
const longestPauseMs = 30_000;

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
          yield* delay(Math.min(pauseShare * (performance.now() - beganMs), longestPauseMs));
        }
      } finally {
        if (running.get(subject) === reading) running.delete(subject);
      }
    },
  };
};
