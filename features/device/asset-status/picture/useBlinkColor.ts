// Critical markers blink together: one timer serves them all.
import { useState, useSyncExternalStore } from 'react';
import { Colors } from '@/components/theme/Colors';

const blinkMs = 700;

let beats = 0;
let timer: ReturnType<typeof setInterval> | undefined;
const followers = new Set<() => void>();

/**
 * The first follower starts the timer and the last to leave stops it. `beats` isn't set back, so a
 * later start goes on counting.
 */
const follow = (changed: () => void) => {
  followers.add(changed);
  timer ??= setInterval(() => {
    beats += 1;
    followers.forEach(tell => tell());
  }, blinkMs);
  return () => {
    followers.delete(changed);
    if (followers.size > 0) return;
    clearInterval(timer);
    timer = undefined;
  };
};

export const useBlinkColor = (): string => {
  const now = useSyncExternalStore(follow, () => beats);
  // With a start at 4, beat 4 shows the background, 5 the critical colour, 6 the blink colour.
  const [start] = useState(now);
  if (now === start) return Colors.background;
  return (now - start) % 2 === 1 ? Colors.alertCritical : Colors.assetImageBlink;
};
