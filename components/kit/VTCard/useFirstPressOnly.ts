// Of a rapid series of presses only the first counts, so that a double tap opens a screen once.
import { useCallback, useRef } from 'react';

export const pressWindowMs = 500;

export const useFirstPressOnly = (onPress: (() => void) | undefined, haptics: () => void) => {
  const last = useRef<{ handler: (() => void) | undefined; atMs: number } | null>(null);
  const latestHaptics = useRef(haptics);
  latestHaptics.current = haptics;
  return useCallback(() => {
    const now = Date.now();
    const before = last.current;
    const isRepeat = before !== null && before.handler === onPress && now - before.atMs < pressWindowMs;
    last.current = { handler: onPress, atMs: now };
    if (isRepeat) return;
    latestHaptics.current();
    onPress?.();
  }, [onPress]);
};
