// Whoever presses twice means what lay there at first. What comes or goes by the first press therefore leaves that place
// covered for a moment: neither a backdrop nor a button that has just appeared there hears the second one.
import { useLayoutEffect, useSyncExternalStore } from 'react';

export const doublePressMs = 300;
export const coverSide = 80;

interface Place {
  left: number;
  top: number;
}

let last = { left: 0, top: 0, atMs: -doublePressMs, touchedMs: -doublePressMs };
let hasReplaced = false;
let isPressing = false;
let covered: Place | undefined;
let ending: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

const cover = (place: Place | undefined) => {
  covered = place;
  listeners.forEach(listener => listener());
};

/** `touchedMs`: when the screen was touched. A busy app hears of it later. */
export const notePress = (x: number, y: number, touchedMs = performance.now()): void => {
  last = { left: x - coverSide / 2, top: y - coverSide / 2, atMs: performance.now(), touchedMs };
};

/**
 * Whether a touch that begins is the second half of a press by which something has come or gone. A phone decides whom it
 * meets before a busy app has drawn the cover, and a list may have given that row to another thing by now.
 */
export const isSecondPress = (x: number, y: number, touchedMs: number): boolean => {
  const isSecond =
    hasReplaced &&
    touchedMs - last.touchedMs < doublePressMs &&
    Math.abs(x - last.left - coverSide / 2) < coverSide / 2 &&
    Math.abs(y - last.top - coverSide / 2) < coverSide / 2;
  hasReplaced = false;
  return isSecond;
};

/**
 * In a browser a press is lost when something comes between its two ends. What comes meanwhile isn't its doing anyway.
 */
export const notePressing = (isDown: boolean): void => {
  isPressing = isDown;
};

export const msSinceLastPress = (): number => performance.now() - last.atMs;

export const ignoreSecondPress = (): void => {
  hasReplaced = true;
  const restMs = doublePressMs - msSinceLastPress();
  if (restMs <= 0 || isPressing) return;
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
