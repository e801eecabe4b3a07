// Finds the installer's position while the sensor is set up: the best first, a coarser one when that takes too long.
import { defaultDeviceLocationOnLocationTimeout } from '@/core/config/constants';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { type Position, type PositionAccuracy, readPosition } from '@/core/phone/position';

const attempts: readonly [accuracy: PositionAccuracy, startMs: number][] = [
  ['Highest', 0],
  ['High', 10_000],
  ['Balanced', 15_000],
  ['Low', 20_000],
  ['Lowest', 25_000],
];
const giveUpMs = 30_000;

const fallback = (timestamp: number): Position => ({
  coords: {
    ...defaultDeviceLocationOnLocationTimeout,
    altitude: null,
    accuracy: null,
    altitudeAccuracy: null,
    heading: null,
    speed: null,
  },
  timestamp,
});

/** Never fails: without a position it answers the configured one. */
export const getAdaptiveLocation = (): Promise<Position> =>
  new Promise(resolve => {
    const startedAt = Date.now();
    const timers: ReturnType<typeof setTimeout>[] = [];
    let isSettled = false;
    const settle = (position: Position, note: () => void) => {
      if (isSettled) return;
      isSettled = true;
      timers.forEach(clearTimeout);
      note();
      resolve(position);
    };
    const ask = (accuracy: PositionAccuracy) =>
      readPosition(accuracy).then(
        position => settle(position, () => console.info(`Resolved location with ${accuracy} accuracy`)),
        (error: unknown) =>
          settle(fallback(startedAt), () =>
            VTBugsnag.notify(`Failed to resolve location promises: ${describeError(error).message}`),
          ),
      );
    for (const [accuracy, startMs] of attempts) timers.push(setTimeout(() => void ask(accuracy), startMs));
    timers.push(
      setTimeout(
        () =>
          settle(fallback(startedAt), () =>
            VTBugsnag.notify('All attempts to resolve location failed, returning default location'),
          ),
        giveUpMs,
      ),
    );
  });
