// Whoever presses twice means what lay there at first. What comes or goes by the first press therefore leaves that place
// covered for a moment: neither a backdrop nor a button that has just appeared there hears the second one.
import { useLayoutEffect, useSyncExternalStore } from 'react';

export const doublePressMs = 300;
export const coverSide = 80;

interface Place {
  left: number;
  top: number;
}

let last = { left: 0, top: 0, atMs: -doublePressMs };
let covered: Place | undefined;
let ending: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

const cover = (place: Place | undefined) => {
  covered = place;
  listeners.forEach(listener => listener());
};

export const notePress = (x: number, y: number): void => {
  last = { left: x - coverSide / 2, top: y - coverSide / 2, atMs: performance.now() };
};

export const msSinceLastPress = (): number => performance.now() - last.atMs;

export const ignoreSecondPress = (): void => {
  const restMs = doublePressMs - msSinceLastPress();
  if (restMs <= 0) return;
  clearTimeout(ending);
  cover({ left: last.left, top: last.top });
  ending = setTimeout(() => cover(undefined), restMs);
};

/** For what lies over a screen: `shown` says what it is, or that there is nothing. */
export const useSecondPressIgnored = (shown: string | boolean | undefined): void =>
  useLayoutEffect(() => {
    if (!shown) return;
    ignoreSecondPress();
    return ignoreSecondPress;
  }, [shown]);

const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export const useCoveredPlace = (): Place | undefined => useSyncExternalStore(listen, () => covered);
